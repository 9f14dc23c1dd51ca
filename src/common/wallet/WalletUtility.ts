import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_WALLET } from '@/graphql/wallet/account';
import { GET_TRANSACTIONS_PAGINATE } from '@/graphql/wallet/transactions';

export const WalletUtility = {
  /** The balances and the newest transactions as they are now. Fails with the reason of the first failed request. */
  async RefreshWallet() {
    const { getWallet: wallet } = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_WALLET);
    const input = { afterCursorId: null };
    const { getTransactionsPaginate } = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_TRANSACTIONS_PAGINATE, {
      input,
    });
    return { wallet, transactions: getTransactionsPaginate.edges };
  },
};
