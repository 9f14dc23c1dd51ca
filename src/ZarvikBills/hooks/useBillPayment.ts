import { toPesos } from '@/common/billsload/money';
import { useAppNavigation } from '@/common/navigation/hooks';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { usePayment } from '@/common/payment/usePayment';
import { BillsErrorUtility } from '@/common/wallet/billsLoadErrors';
import { POST_ZARVIKWALLET_REQUEST_MONEY } from '@/graphql/billsload/bills';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { useAppSelector } from '@/store';
import { type BillGrant, postBill, totalOf } from '../components/billPayment';
import type { BillsPaymentData } from '../components/form/entry';
import { useWalletBalance } from './useWalletBalance';

/** Pays the bill from the wallet and opens the receipt. */
export function useBillPayment(paymentData: BillsPaymentData) {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  const user = useAppSelector((state) => state.session.user);
  const balance = useWalletBalance() ?? 0;

  async function reserve(): Promise<BillGrant> {
    const { referenceNumber, billItemSettings, billType } = paymentData;
    const input = {
      referenceNumber,
      amount: toPesos(totalOf(paymentData)),
      note: 'Bills payment',
      transactionType: 'bills',
      details: { Biller: billItemSettings.name, Category: billType.name },
    };
    const { postZarvikWalletRequestMoney } = await CLIENT.request(POST_ZARVIKWALLET_REQUEST_MONEY, { input });
    return { ...postZarvikWalletRequestMoney, balance };
  }

  return usePayment({
    reserve,
    commit: (grant, pinCode) => postBill(paymentData, grant, pinCode, user),
    onPaid: (receipt) => navigation.navigate('ZarvikBillsReceipt', { receipt, paymentData }),
    onReserveFailed: (error) => BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt }),
    onCommitFailed: (error) => {
      const onPress = () => navigation.navigate('ZarvikBillsHome');
      BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt, onPress });
    },
  });
}
