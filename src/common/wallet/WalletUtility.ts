import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_WALLET } from '@/graphql/wallet/account';
import { GET_TRANSACTIONS_PAGINATE } from '@/graphql/wallet/transactions';

export const WalletUtility = {
  /** Fetches the balances and the latest transactions. Rejects with the error of the request that fails first. */
  async RefreshWallet() {
    const [{ getWallet: wallet }, { getTransactionsPaginate }] = await Promise.all([
      client.request(GET_WALLET),
      client.request(GET_TRANSACTIONS_PAGINATE, { input: { afterCursorId: null } }),
    ]);
    return { wallet, transactions: getTransactionsPaginate.edges };
  },
};
