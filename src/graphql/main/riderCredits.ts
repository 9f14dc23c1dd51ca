import { graphql } from './tada';

/** Returns the credits with which a rider pays for orders. They are separate from the wallet's money. */
export const GET_WALLET = graphql(`
  query getWallet($input: getWalletInput) {
    getWallet(input: $input) {
      id
      balance
      status
      updated
      toBeDeducted
      available
    }
  }
`);

export const GET_WALLET_LOGS = graphql(`
  query getWalletLogs($input: GetWalletLogsInput) {
    getWalletLogs(input: $input) {
      id
      type
      balance
      transactionDate
      incoming
      outgoing
    }
  }
`);
