import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const PROVIDER = graphql(`
  fragment CashInProviderFields on CashInProvider {
    id
    name
    status
  }
`);

export type CashInProvider = ResultOf<typeof PROVIDER>;

const PARTNER_TYPE = graphql(`
  fragment CashInPartnerTypeFields on CashInPartnerType {
    id
    orderNumber
    name
    transactionTypeId
    isCredit
    status
    key
  }
`);

export type CashInPartnerType = ResultOf<typeof PARTNER_TYPE>;

export const GET_CASH_IN_PROVIDERS = graphql(
  `
    query {
      getCashInProviders {
        ...CashInProviderFields
      }
    }
  `,
  [PROVIDER],
);

export const GET_CASH_IN_PARTNER_TYPES = graphql(
  `
    query {
      getCashInPartnerTypes {
        ...CashInPartnerTypeFields
      }
    }
  `,
  [PARTNER_TYPE],
);

export const GET_WALLET_REMAINING_CASH_IN = graphql(`
  query {
    getWalletRemainingCashIn
  }
`);

export const POST_COMPUTE_PROCESSING_FEE = graphql(`
  mutation postComputeProcessingFee($input: PostComputeProcessingFeeInput) {
    postComputeProcessingFee(input: $input) {
      partner
      processingFee
      currency
      newAmount
      newAmountString
      rf
      rp
    }
  }
`);

export const POST_REQUEST_CASH_IN = graphql(`
  mutation {
    postRequestCashIn
  }
`);

export const POST_CASH_IN_PAYVORNA_REQUEST = graphql(`
  mutation postCashInPayVornaRequest($input: PostCashInPayVornaRequestInput) {
    postCashInPayVornaRequest(input: $input) {
      signature
      merchantId
      refNo
      payvornaTransactionEntryEndpoint
      payvornaReturnUrlEndpoint
      providerServiceFee
    }
  }
`);
