import { graphql } from '../tada';
import { WALLET_TRANSACTION } from '../transactions';

export const GET_TRANSACTIONS = graphql(
  `
    query {
      getTransactions {
        recentTransactions {
          ...WalletTransactionFields
        }
        allTransactions {
          ...WalletTransactionFields
        }
      }
    }
  `,
  [WALLET_TRANSACTION],
);
