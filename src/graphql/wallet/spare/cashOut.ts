import type { ResultOf } from 'gql.tada';
import { graphql } from '../tada';

export const GET_CASH_OUT_PROVIDERS = graphql(`
  query {
    getCashOutProviders {
      id
      name
      status
    }
  }
`);

export type CashOutProvider = ResultOf<typeof GET_CASH_OUT_PROVIDERS>['getCashOutProviders'][number];

export const POST_REQUEST_CASH_OUT = graphql(`
  mutation postRequestCashOut($input: PostRequestCashOutInput) {
    postRequestCashOut(input: $input) {
      message
      requestFundTransferId
      validator
    }
  }
`);

export const POST_CASH_OUT_BDO = graphql(`
  mutation postCashOutBdo($input: PostCashOutInput) {
    postCashOutBdo(input: $input) {
      id
      referenceNumber
      amount
      status
      createdAt
    }
  }
`);

export const POST_CASH_OUT = graphql(`
  mutation postCashOut($input: PostCashOutInput) {
    postCashOut(input: $input) {
      id
      referenceNumber
      amount
      status
      createdAt
    }
  }
`);

export const POST_CASH_OUT_OTHER_BANKS = graphql(`
  mutation postCashOutOtherBank($input: PostCashOutInput) {
    postCashOutOtherBank(input: $input) {
      id
      referenceNumber
      amount
      status
      providerServiceFee
      systemServiceFee
      createdAt
      cashOutUbApiLog {
        type
        traceNumber
        remittanceId
      }
    }
  }
`);
