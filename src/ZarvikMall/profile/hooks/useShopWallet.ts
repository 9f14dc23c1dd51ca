import { useAppNavigation } from '@/common/navigation/hooks';
import { usePayingWallet } from '@/common/wallet/usePayingWallet';
import { GET_USER_ZARVIK_WALLET_DATA } from '@/graphql/main/walletAccount';
import { useQuery } from '@/graphql/useRequest';
import { useAppSelector } from '@/store';
import { logFailure } from '@/ZarvikMall/model/requests';

export function useShopWallet() {
  const navigation = useAppNavigation();
  const userId = useAppSelector(({ session }) => session.user.id);
  const walletQuery = useQuery(GET_USER_ZARVIK_WALLET_DATA, { variables: { input: { userId } }, onError: logFailure });
  const { hasWallet, balance, fetchAccount } = usePayingWallet({ refetchOnFocus: true });
  return {
    hasWallet,
    balance,
    canTopUp: walletQuery.data?.getUserZarvikWalletData?.kycStatus === 1,
    topUp: () => navigation.navigate('ZarvikWalletPaymentOptions', { amount: 1000, onCashIn: fetchAccount }),
  };
}
