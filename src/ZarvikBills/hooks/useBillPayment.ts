import { usePayment } from '@/common/payment/usePayment';
import { useWalletBalance } from '@/common/wallet/useWalletBalance';
import { useAppSelector } from '@/store';
import { billPayment } from '../model/billPayment';
import type { BillsPaymentData } from '../model/entry';

/** Pays the bill from the wallet and opens the receipt. */
export function useBillPayment(paymentData: BillsPaymentData) {
  const user = useAppSelector((state) => state.session.user);
  const { balance } = useWalletBalance();
  const { pay, busy } = usePayment(billPayment);
  return { pay: () => pay({ paymentData, user, balance }), busy };
}
