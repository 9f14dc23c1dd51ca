import { graphql } from '../tada';
import { BILLS_TRANSACTION, GET_BILL_TRANSACTIONS_PAGINATE } from '../transactions';

export const GET_TRANSACTIONS_BY_STATUS = graphql(
  `
    query getTransactionsByStatus($input: GetTransactionsByStatusInput!) {
      getTransactionsByStatus(input: $input) {
        ...BillsTransactionFields
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const GET_BILL_TRANSACTIONS = graphql(
  `
    query getTransactions($input: GetTransactionsInput!) {
      getTransactions(input: $input) {
        ...BillsTransactionFields
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const GET_LOAD_TRANSACTIONS = GET_BILL_TRANSACTIONS;
export const GET_LOAD_TRANSACTIONS_PAGINATE = GET_BILL_TRANSACTIONS_PAGINATE;
