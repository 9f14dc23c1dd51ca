import { useAppNavigation } from '@/common/navigation/hooks';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { usePayment } from '@/common/payment/usePayment';
import { BillsErrorUtility } from '@/common/wallet/billsLoadErrors';
import { useAppSelector } from '@/store';
import { postBill, purchaseOf, reserveBill } from '../model/billPayment';
import type { BillsPaymentData } from '../model/entry';
import { useWalletBalance } from './useWalletBalance';

/** Pays the bill from the wallet and opens the receipt. */
export function useBillPayment(paymentData: BillsPaymentData) {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  const user = useAppSelector((state) => state.session.user);
  const balance = useWalletBalance() ?? 0;

  return usePayment({
    purchase: purchaseOf(paymentData, user),
    reserve: () => reserveBill(paymentData, balance),
    commit: (grant, pinCode) => postBill(paymentData, grant, pinCode, user),
    onPaid: (receipt) => navigation.navigate('ZarvikBillsReceipt', { receipt, paymentData }),
    onReserveFailed: (error) => BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt }),
    onCommitFailed: (error) => {
      const onPress = () => navigation.navigate('ZarvikBillsHome');
      BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt, onPress });
    },
  });
}
