import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAppSelector } from '@/store';
import { formatAmount } from '@/utils/amounts';
import { type BillEntry, type FavoriteDetails, fullName } from './entry';
import { contactDigits } from './entryRules';

/** By field. An empty text says that nothing is wrong. */
export type ErrorMessages = Partial<Record<keyof BillEntry, string>>;

interface TransactionVerify {
  data: BillEntry;
  errorMessages: ErrorMessages;
  /** Replaces what was entered, and forgets what was wrong with it. */
  changeData: (changes: Partial<BillEntry>) => void;
  changeAmount: (text: string) => void;
  /** Shows what is wrong, and says whether nothing is. */
  check: (errors: ErrorMessages) => boolean;
  isInsufficientBalance: boolean;
  setIsInsufficientBalance: (isInsufficient: boolean) => void;
}

const TransactionVerifyContext = createContext<TransactionVerify>(null!);

/** The entry of the bill form that surrounds the component. */
export const useTransactionVerify = () => useContext(TransactionVerifyContext);

interface ProviderProps {
  favoriteDetails?: FavoriteDetails;
  itemCode?: string;
  children: ReactNode;
}

/** Holds what is entered on one bill form, for as long as that form is open. */
export function TransactionVerifyContextProvider({ favoriteDetails, itemCode, children }: ProviderProps) {
  const { person, username } = useAppSelector((state) => state.session.user);
  const [data, setData] = useState<BillEntry>(() => ({
    emailAddress: person.emailAddress ?? '',
    firstField: favoriteDetails?.firstFieldValue ?? '',
    secondField: initialSecondField(),
    amount: '',
    periodCoveredFrom: '',
    periodCoveredTo: '',
    paymentType: null,
    payorType: null,
  }));
  const [errorMessages, setErrorMessages] = useState<ErrorMessages>({});
  const [isInsufficientBalance, setIsInsufficientBalance] = useState(false);

  function initialSecondField() {
    const saved = favoriteDetails?.secondFieldValue;
    if (itemCode === 'SSS') return saved ?? fullName(person);
    if (itemCode === 'PAG_IBIG') return contactDigits(saved ?? username);
    return saved ?? '';
  }

  function changeData(changes: Partial<BillEntry>) {
    setData((before) => ({ ...before, ...changes }));
    check(Object.fromEntries(Object.keys(changes).map((key) => [key, ''])));
    if ('amount' in changes) setIsInsufficientBalance(false);
  }

  function check(errors: ErrorMessages) {
    setErrorMessages((before) => ({ ...before, ...errors }));
    return Object.values(errors).every((text) => !text);
  }

  return (
    <TransactionVerifyContext.Provider
      value={{
        data,
        errorMessages,
        changeData,
        changeAmount: (text) => formatAmount(text, (amount) => changeData({ amount })),
        check,
        isInsufficientBalance,
        setIsInsufficientBalance,
      }}
    >
      {children}
    </TransactionVerifyContext.Provider>
  );
}
