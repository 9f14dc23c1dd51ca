import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';

/** What somebody enters on a validator screen, and what is said about it. */
export function useProofDigits() {
  const navigation = useAppNavigation();
  const { errorMessage = '', callBackFunc } = useParams<'ZarvikWalletTPINValidator' | 'ZarvikWalletOTPValidator'>();
  const [digits, setDigits] = useState('');
  const [answers, countAnswer] = useReducer((count: number) => count + 1, 0);

  // Digits were meant for the grant that asked for them, and a new grant brings a new function.
  const [askedBy, setAskedBy] = useState(() => callBackFunc);
  if (askedBy !== callBackFunc) {
    setAskedBy(() => callBackFunc);
    setDigits('');
  }

  // Refused digits stay, to be corrected. Any others make room: after a lost answer the same ones are needed again.
  const makeRoom = useEffectEvent(() => {
    if (!errorMessage) setDigits('');
  });
  useEffect(() => {
    if (answers > 0) makeRoom();
  }, [answers]);

  return {
    digits,
    setDigits,
    errorMessage,
    setErrorMessage: (text: string) => {
      if (text !== errorMessage) navigation.setParams({ errorMessage: text });
    },
    /** Takes what the caller's function gave for the digits: a promise when it says how the payment went. */
    settle: async (answer: unknown) => {
      if (!(answer instanceof Promise)) return;
      await answer;
      countAnswer();
    },
  };
}
