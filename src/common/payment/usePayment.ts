import { useEffect, useRef, useState } from 'react';
import { store } from '@/store';
import { useAppNavigation } from '../navigation/hooks';
import { createPaymentFlow, type Payment } from './paymentFlow';

/**
 * Pays from the wallet: `pay()` sets the money aside, asks for the transaction PIN and takes the money. `busy`
 * says when the caller's processing overlay covers the app, PIN screen included.
 */
export function usePayment<Grant, Receipt>(payment: Omit<Payment<Grant, Receipt>, 'askProof' | 'onBusy'>) {
  const navigation = useAppNavigation();
  const [busy, setBusy] = useState(false);
  const latest = useRef<Payment<Grant, Receipt>>(null!);
  latest.current = {
    ...payment,
    onBusy: setBusy,
    askProof: (grant, give) =>
      navigation.navigate('ZarvikWalletTPINValidator', {
        callBackFunc: ({ pinCode }) => give(pinCode),
        data: grant,
        errorMessage: '',
      }),
  };
  const flow = useRef<ReturnType<typeof createPaymentFlow<Grant, Receipt>>>(undefined);
  flow.current ??= createPaymentFlow(() => latest.current);

  useEffect(() => navigation.addListener('focus', () => flow.current?.proofClosed()), [navigation]);
  useEffect(() => () => flow.current?.leave(), []);

  const { pay } = flow.current;
  /** Whoever has no transaction PIN yet makes one first, and then goes on paying. */
  function payWithPin() {
    const { id, pinCode } = store.getState().zarvikWallet;
    if (!id || pinCode) pay();
    else navigation.navigate('ZarvikWalletRestricted', { component: 'noPin', setUpTpinCallBack: pay });
  }
  return { pay: payWithPin, busy };
}
