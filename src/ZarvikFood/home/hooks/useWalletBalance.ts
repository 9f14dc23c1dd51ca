import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { useAppSelector } from '@/store';

/** The wallet's balance, read whenever the screen comes to the front; null for somebody without a wallet. */
export function useWalletBalance() {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const { data, loading, refetch } = useQuery(GET_MY_ACCOUNT, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    skip: !hasWallet,
    rereads: true,
  });
  return {
    walletBalance: hasWallet ? data?.getMyAccount?.wallet?.balance : null,
    getMyAccount: () => refetch(),
    waiting: loading && !data,
  };
}
