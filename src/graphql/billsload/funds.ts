import { graphql } from './tada';

export const GET_PAGIBIG_PAYMENT_TYPES = graphql(`
  query {
    getPagibigPaymentTypes {
      id
      code
      description
      minAmount
    }
  }
`);

export const GET_SSS_MEMBERSHIP_TYPES = graphql(`
  query {
    getSSSMembershipTypes {
      id
      code
      description
    }
  }
`);
