import { useAppNavigation } from '@/common/navigation/hooks';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_WALLET } from '@/graphql/wallet/account';
import { GET_USER_ZARVIK_WALLET_DATA } from '@/graphql/wallet/mainService';
import { useAppDispatch, useAppSelector } from '@/store';
import { useMallEvent } from '../../hooks/useMallEvent';
import { logFailure } from '../../model/requests';

export function useShopWallet() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ session }) => session.user.id);
  const link = useQuery(GET_USER_ZARVIK_WALLET_DATA, { variables: { input: { userId } }, onError: logFailure });
  const { refetch } = useQuery(GET_WALLET, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    newestOnly: true,
    onCompleted: ({ getWallet: wallet }) =>
      wallet && dispatch({ type: 'ZARVIK_MALL_SET_ZARVIK_WALLET_BALANCE', payload: wallet.balance }),
    onError(error) {
      logFailure(error);
      // The last one may be from before a payment.
      dispatch({ type: 'ZARVIK_MALL_SET_ZARVIK_WALLET_BALANCE', payload: undefined });
      link.refetch();
    },
  });
  useMallEvent('ZarvikMallWalletRefreshAccountBalance', refetch);

  return {
    balance: useAppSelector(({ zarvikMall }) => zarvikMall.zarvikWalletBalance),
    canTopUp: link.data?.getUserZarvikWalletData?.kycStatus === 1,
    topUp: () => navigation.navigate('ZarvikWalletPaymentOptions', { amount: 1000, onCashIn: () => refetch() }),
  };
}
