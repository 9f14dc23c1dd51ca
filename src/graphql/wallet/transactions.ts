import type { ResultOf } from 'gql.tada';
import { PAGE_INFO } from './fields';
import { graphql } from './tada';

export const WALLET_TRANSACTION = graphql(`
  fragment WalletTransactionFields on WalletTransaction {
    id
    refNo
    name
    phrase
    transactionType {
      id
      name
      key
      type
      isIncome
      isRefund
      isPayment
    }
    details
    displayInfo
    amount
    note
    status
    sourceWalletId
    sourceAccountId
    destinationWalletId
    destinationAccountId
    cashInId
    cashOutId
    createdAt
    externalName
    externalPhrase
    externalReferenceNumber
    externalPayload
    externalDetails
    cashOut {
      provider {
        name
        key
      }
    }
  }
`);

export type WalletTransaction = ResultOf<typeof WALLET_TRANSACTION>;

export const GET_TRANSACTIONS_PAGINATE = graphql(
  `
    query getTransactionsPaginate($input: GetTransactionsPaginateInput) {
      getTransactionsPaginate(input: $input) {
        edges {
          node {
            ...WalletTransactionFields
          }
        }
        pageInfo {
          ...PageInfoFields
        }
      }
    }
  `,
  [WALLET_TRANSACTION, PAGE_INFO],
);

export const GET_SEND_MONEY_TRANSACTIONS_PAGINATE = graphql(
  `
    query getSendMoneyTransactionsPaginate($input: GetTransactionsPaginateInput!) {
      getSendMoneyTransactionsPaginate(input: $input) {
        edges {
          cursorId
          cursorCreatedAt
          node {
            ...WalletTransactionFields
          }
        }
        pageInfo {
          ...PageInfoFields
        }
      }
    }
  `,
  [WALLET_TRANSACTION, PAGE_INFO],
);

export const GET_ENTERPRISE_TRANSACTIONS_PAGINATE = graphql(
  `
    query getEnterpriseTransactionsPaginate($input: GetEnterpriseTransactionsPaginateInput) {
      getEnterpriseTransactionsPaginate(input: $input) {
        edges {
          cursorCreatedAt
          cursorId
          node {
            ...WalletTransactionFields
          }
        }
        pageInfo {
          ...PageInfoFields
        }
      }
    }
  `,
  [WALLET_TRANSACTION, PAGE_INFO],
);

export const GET_TRANSACTION_DETAILS = graphql(
  `
    query getTransactionDetails($input: GetTransactionDetailsInput) {
      getTransactionDetails(input: $input) {
        ...WalletTransactionFields
      }
    }
  `,
  [WALLET_TRANSACTION],
);
