import { createContext, type ReactNode, useContext, useState } from 'react';
import { withLeadingZero } from '@/common/contacts/mobileNumber';
import type { LoadCategory, LoadNetwork } from '@/graphql/billsload/load';
import { useAppSelector } from '@/store';
import { checkDynamicField, nextRecipient, type RecipientChange } from '../../model/recipient';

const NO_ERRORS = { selection: '', inputField: '' };

function useEntry() {
  const username = useAppSelector((state) => state.session.user.username);
  const [activeCategory, setActiveCategory] = useState<LoadCategory>();
  const [activeNetwork, setActiveNetwork] = useState<LoadNetwork>();
  const [mobileNumber, setMobileNumber] = useState(withLeadingZero(username));
  const [errorMessages, setErrorMessages] = useState(NO_ERRORS);
  /** 0 while the walkthrough is off. */
  const [onBoardingSteps, setOnboardingSteps] = useState(0);

  function changeRecipient(change: RecipientChange, network = activeNetwork) {
    if (network) setMobileNumber((before) => nextRecipient(before, change, network.inputLength));
    setErrorMessages(NO_ERRORS);
  }

  return {
    activeCategory,
    activeNetwork,
    mobileNumber,
    errorMessages,
    onBoardingSteps,
    setOnboardingSteps,
    changeRecipient,
    chooseCategory(category?: LoadCategory) {
      if (category?.id !== activeCategory?.id) {
        setActiveNetwork(undefined);
        setErrorMessages(NO_ERRORS);
      }
      setActiveCategory(category);
    },
    chooseNetwork(network: LoadNetwork) {
      setActiveNetwork(network);
      changeRecipient({ chosen: { category: activeCategory?.name ?? '', username } }, network);
    },
    /** Shows what is wrong; gives the recipient when nothing is. */
    check() {
      const inputField = activeNetwork ? checkDynamicField(mobileNumber, activeNetwork.inputLength) : '';
      setErrorMessages({ selection: activeNetwork ? '' : 'Please make a selection', inputField });
      return activeNetwork && !inputField ? { network: activeNetwork, mobileNumber } : undefined;
    },
  };
}

const VerifyContext = createContext<ReturnType<typeof useEntry>>(null!);

/** What is chosen and entered on the home of load. */
export const useVerify = () => useContext(VerifyContext);

export function VerifyContextProvider({ children }: { children: ReactNode }) {
  return <VerifyContext.Provider value={useEntry()}>{children}</VerifyContext.Provider>;
}
