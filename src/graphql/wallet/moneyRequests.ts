import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const REQUEST = graphql(`
  fragment RequestMoneyRecordFields on RequestMoneyRecord {
    id
    referenceNumber
    refNo
    destinationAccountId
    destinationPersonId
    destinationWalletId
    sourceAccountId
    sourcePersonId
    sourceWalletId
    destinationAccount {
      id
      mobileNumber
    }
    sourceAccount {
      id
      mobileNumber
    }
    destinationPerson {
      firstName
      middleName
      lastName
    }
    sourcePerson {
      firstName
      middleName
      lastName
    }
    amount
    destinationRemarks
    sourceRemarks
    status
    isViewed
    createdAt
    updatedAt
  }
`);

export type RequestMoneyRecord = ResultOf<typeof REQUEST>;

export const GET_REQUEST_MONEY_PENDING_RECEIVED_COUNT = graphql(`
  query {
    getRequestMoneyPendingReceived {
      id
      isViewed
    }
  }
`);

export const GET_REQUEST_MONEY_PENDING_RECEIVED = graphql(
  `
    query {
      getRequestMoneyPendingReceived {
        ...RequestMoneyRecordFields
      }
    }
  `,
  [REQUEST],
);

export const GET_REQUEST_MONEY_PENDING_SENT = graphql(
  `
    query {
      getRequestMoneyPendingSent {
        ...RequestMoneyRecordFields
      }
    }
  `,
  [REQUEST],
);

export const GET_REQUEST_MONEY_HISTORY = graphql(
  `
    query getRequestMoneyHistory($input: GetRequestMoneyHistoryInput) {
      getRequestMoneyHistory(input: $input) {
        ...RequestMoneyRecordFields
        transaction {
          id
          refNo
          amount
        }
      }
    }
  `,
  [REQUEST],
);

export const POST_REQUEST_MONEY = graphql(`
  mutation postRequestMoney($input: PostRequestMoneyInput) {
    postRequestMoney(input: $input)
  }
`);

export const POST_REQUEST_APPROVE_REQUEST_MONEY = graphql(`
  mutation postRequestApproveRequestMoney($input: PostRequestApproveRequestMoneyInput) {
    postRequestApproveRequestMoney(input: $input) {
      message
      requestRequestMoneyId
      validator
    }
  }
`);

export const POST_APPROVED_REQUEST_MONEY = graphql(`
  mutation postApprovedRequestMoney($input: PostApprovedRequestMoneyInput) {
    postApprovedRequestMoney(input: $input) {
      id
      amount
      status
      sourceWalletId
      destinationWalletId
      sourcePersonId
      destinationPersonId
      transactionTypeId
    }
  }
`);

export const POST_DENIED_REQUEST_MONEY = graphql(`
  mutation postDeniedRequestMoney($input: PostDeniedRequestMoneyInput) {
    postDeniedRequestMoney(input: $input)
  }
`);

export const PATCH_DELETE_REQUEST_MONEY = graphql(`
  mutation patchDeleteRequestMoney($input: PatchDeleteRequestMoneyInput) {
    patchDeleteRequestMoney(input: $input) {
      message
    }
  }
`);
