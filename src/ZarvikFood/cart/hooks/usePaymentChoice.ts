import { useAppSelector } from '@/store';
import { toCentavos } from '@/utils/amounts';
import { useRefocus } from '@/utils/useRefocus';
import { useGetActivities } from '../../hooks/useGetActivities';
import { useGetUserWallet } from '../../hooks/useGetUserWallet';
import { ORDER_FILTERS } from '../../model/knownOrders';
import { cashRefusal } from '../model/paymentRules';

/** What speaks for and against each way to pay this total, which is in centavos. */
export function usePaymentChoice(total: number | undefined) {
  const { data, loading, error, refetch, customerWallet } = useGetUserWallet();
  const recent = useGetActivities(ORDER_FILTERS.notCancelled, 50).rows;
  const services = useAppSelector((state) => state.constants.zarwaPaymentMethodPerService);
  const isVerified = customerWallet?.status === 1;
  const cashOrders = recent.filter(({ paymentMethod }) => paymentMethod === 'COD').length;
  const wallet = data?.getMyAccount?.wallet;
  /** What was paid or put in elsewhere, or by an order whose answer got lost, shows here too. */
  const readAgain = () => (wallet || error) && refetch();
  useRefocus(readAgain);
  return {
    isVerified,
    isWalletAllowed: services?.includes('FOOD') ?? false,
    cashRefusal: cashRefusal({ total, isVerified, cashOrders }),
    isReading: loading && !wallet,
    isOld: Boolean(wallet && error),
    readAgain,
    balance: wallet?.balance,
    purse: wallet ? { balance: toCentavos(wallet.balance), currency: wallet.currency.code } : undefined,
  };
}

export type PaymentChoice = ReturnType<typeof usePaymentChoice>;
