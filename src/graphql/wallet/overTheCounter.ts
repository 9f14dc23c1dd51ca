import type { ResultOf } from 'gql.tada';
import { PAGE_INFO } from './fields';
import { graphql } from './tada';

const PARTNER = graphql(`
  fragment CashOutPartnerFields on CashOutPartner {
    id
    procId
    email
    mobileNumber
    name
    description
    logo
    cashOutProvider
    provider {
      id
      name
      key
    }
    maximumAmount
    type
    status
    validity
    isHighlight
    category
    cashOutProviderFee {
      id
      cashOutProviderPartnerId
      amountFrom
      amountTo
      percentageFee
      amountFee
      zarvikServiceFee
      status
    }
  }
`);

export type CashOutPartner = ResultOf<typeof PARTNER>;

const OTC_CASH_OUT = graphql(`
  fragment OtcCashOutFields on OtcCashOut {
    id
    cashOutId
    emailAddress
    status
    purpose
    requestDate
    settledDate
    validityEndDate
    isClaim
    claimedDate
    cashOut {
      id
      referenceNumber
      amount
      currencyId
      cashOutProviderId
      cashOutBankAccountId
      providerServiceFee
      systemServiceFee
    }
  }
`);

export type OtcCashOut = ResultOf<typeof OTC_CASH_OUT>;

export const GET_CASH_OUT_PROVIDER_PARTNERS = graphql(
  `
    query {
      getCashOutProviderPartners {
        ...CashOutPartnerFields
      }
    }
  `,
  [PARTNER],
);

export const GET_CASH_OUT_PROVIDER_PARTNERS_HIGHLIGHTED = graphql(
  `
    query {
      getCashOutProviderPartnersHighlighted {
        ...CashOutPartnerFields
      }
    }
  `,
  [PARTNER],
);

export const GET_CASH_OUT_SEARCH_PROVIDER_PARTNERS = graphql(
  `
  query getCashOutSearchProviderPartners($input: GetCashOutSearchProviderPartnersInput) {
    getCashOutSearchProviderPartners(input: $input) {
      edges {
        node {
          id
          name
          category
          logo
          description
        }
      }
      pageInfo {
        ...PageInfoFields
        startCursorName
        endCursorName
      }
    }
  }
`,
  [PAGE_INFO],
);

export const POST_INITIALIZE_OTC = graphql(`
  mutation postInitializeOtc($input: PostInitializeOtcInput) {
    postInitializeOtc(input: $input) {
      validator
      message
    }
  }
`);

export const POST_FINALIZE_OTC = graphql(
  `
    mutation postFinalizeOtc($input: PostFinalizeOtcInput) {
      postFinalizeOtc(input: $input) {
        ...OtcCashOutFields
      }
    }
  `,
  [OTC_CASH_OUT],
);
