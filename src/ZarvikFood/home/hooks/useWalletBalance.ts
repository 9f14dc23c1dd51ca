import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { useAppSelector } from '@/store';

/** The wallet's balance, read whenever the screen comes to the front; null for somebody without a wallet. */
export function useWalletBalance() {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const { data, error, loading, refetch } = useQuery(GET_MY_ACCOUNT, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    skip: !hasWallet,
    rereads: true,
  });
  // After a failure, the one from before may be wrong.
  const balance = error ? undefined : data?.getMyAccount?.wallet?.balance;
  return {
    walletBalance: hasWallet ? balance : null,
    getMyAccount: () => refetch(),
    waiting: loading && !data,
  };
}
