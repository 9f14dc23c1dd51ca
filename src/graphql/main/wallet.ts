import { graphql } from './tada';

/** Returns a rider's credits, which aren't the money in the wallet. */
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
