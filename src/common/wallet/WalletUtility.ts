import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_WALLET } from '@/graphql/wallet/account';
import { GET_TRANSACTIONS_PAGINATE } from '@/graphql/wallet/transactions';

export const WalletUtility = {
  /** The balances and the newest transactions as they are now. Fails with the reason of the first failed request. */
  async RefreshWallet() {
    const [{ getWallet: wallet }, { getTransactionsPaginate }] = await Promise.all([
      client.request(GET_WALLET),
      client.request(GET_TRANSACTIONS_PAGINATE, { input: { afterCursorId: null } }),
    ]);
    return { wallet, transactions: getTransactionsPaginate.edges };
  },
};
