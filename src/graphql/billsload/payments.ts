import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';
import { BILLS_TRANSACTION } from './transactions';

export const POST_BILLS_VALIDATE_TRANSACTION = graphql(`
  mutation postBillsValidateTransaction($input: PostBillsValidateTransactionInput!) {
    postBillsValidateTransaction(input: $input) {
      Status
      Success
      Message
      ReferenceNumber
      Data {
        FirstField
        SecondField
        Amount
        BillerTag
      }
    }
  }
`);

export const POST_ZARVIKWALLET_REQUEST_MONEY = graphql(`
  mutation postZarvikWalletRequestMoney($input: PostZarvikWalletRequestMoneyInput!) {
    postZarvikWalletRequestMoney(input: $input) {
      hash
      status
      data {
        message
        requestTakeMoneyId
        validator
        referenceNumber
      }
    }
  }
`);

export const POST_BILLS_TRANSACTION = graphql(
  `
    mutation postBillsTransaction($input: PostTransactionInput!) {
      postBillsTransaction(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const POST_BILLS_SSS = graphql(
  `
    mutation postBillsSSS($input: PostBillsSSSInput!) {
      postBillsSSS(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const POST_BILLS_PAGIBIG = graphql(
  `
    mutation postBillsPagibig($input: PostBillsPagibigInput!) {
      postBillsPagibig(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const POST_LOAD_TRANSACTION = graphql(
  `
    mutation postLoadTransaction($input: PostTransactionInput!) {
      postLoadTransaction(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export type RequestMoneyGrant = ResultOf<typeof POST_ZARVIKWALLET_REQUEST_MONEY>['postZarvikWalletRequestMoney'];
