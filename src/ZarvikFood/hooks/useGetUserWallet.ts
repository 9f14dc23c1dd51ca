import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { useAppSelector } from '@/store';

/** The wallet account of somebody who has one, with what decides whether it may pay. */
export function useGetUserWallet() {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const customerWallet = useAppSelector((state) => state.zarvikFood.customerWallet);
  const promotionVoucher = useAppSelector((state) => state.zarvikFood.promotionVoucher);
  const { data, error, refetch, loading } = useQuery(GET_MY_ACCOUNT, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    policy: 'cache-and-network',
    skip: !hasWallet,
  });
  return { data, error, refetch, loading, customerWallet, promotionVoucher };
}
