import { useEffect, useRef, useState } from 'react';
import type { RequestError } from '@/graphql/requestError';
import { useAppNavigation } from '../navigation/hooks';
import { createPaymentFlow, type Payment } from './paymentFlow';

interface WalletPayment<Grant, Receipt> {
  reserve: () => Promise<Grant>;
  commit: (grant: Grant, pinCode: string) => Promise<Receipt>;
  onPaid: (receipt: Receipt, grant: Grant) => void;
  onReserveFailed: (error: RequestError) => void;
  onCommitFailed: (error: RequestError) => void;
}

/**
 * Pays from the wallet: `pay()` sets the money aside, asks for the transaction PIN and takes the money. `busy`
 * says when the caller's processing overlay covers the app, PIN screen included.
 */
export function usePayment<Grant, Receipt>(payment: WalletPayment<Grant, Receipt>) {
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

  return { pay: flow.current.pay, busy };
}
