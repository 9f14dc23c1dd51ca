import type { ResultOf } from 'gql.tada';
import { graphql } from '../tada';

const BDO_RECORD = graphql(`
  fragment BdoEnrollmentRecordFields on BdoEnrollmentRecord {
    id
    accountNumber
    accountName
    accountCurrency
    accountType
    referenceNumber
    emailAddress
    accountId
    status
    firstName
    middleName
    lastName
    streetAddress
    barangayTown
    provinceCity
    country
    birthdate
  }
`);

export type BdoEnrollmentRecord = ResultOf<typeof BDO_RECORD>;

export const GET_CASH_OUT_ENROLLMENT_BDO = graphql(
  `
    query {
      getCashOutEnrollmentBdo {
        linkedBDO {
          id
          accountId
          cashOutEnrollmentBdoId
          origin
          status
          bdoEnrollmentRecord {
            ...BdoEnrollmentRecordFields
          }
        }
        pendingRecord {
          ...BdoEnrollmentRecordFields
        }
      }
    }
  `,
  [BDO_RECORD],
);

export const GET_BDO_ENROLLMENT_RECORD = graphql(
  `
    query getBdoEnrollmentRecord($input: GetBdoEnrollmentRecordInput) {
      getBdoEnrollmentRecord(input: $input) {
        ...BdoEnrollmentRecordFields
      }
    }
  `,
  [BDO_RECORD],
);

export const POST_CASH_OUT_ENROLLMENT_BDO = graphql(
  `
    mutation postCashOutEnrollmentBdo($input: PostCashOutEnrollmentBdoInput!) {
      postCashOutEnrollmentBdo(input: $input) {
        ...BdoEnrollmentRecordFields
      }
    }
  `,
  [BDO_RECORD],
);

export const GET_BDO_LINK_OTP = graphql(`
  query getBdoLinkOTP($input: GetBdoLinkOTPInput) {
    getBdoLinkOTP(input: $input) {
      message
    }
  }
`);

export const PATCH_LINK_BDO_ACCOUNT = graphql(`
  mutation patchLinkBdoAccount($input: PatchLinkBdoAccountInput!) {
    patchLinkBdoAccount(input: $input) {
      message
    }
  }
`);

const GCASH_RECORD = graphql(`
  fragment GcashEnrollmentRecordFields on GcashEnrollmentRecord {
    id
    mobile
    firstName
    lastName
    emailAddress
    streetAddress
    barangayTown
    provinceCity
    country
    birthdate
    accountId
    status
    active
  }
`);

export type GcashEnrollmentRecord = ResultOf<typeof GCASH_RECORD>;

export const GET_CASH_OUT_ENROLLMENT_GCASH = graphql(
  `
    query {
      getCashOutEnrollmentGcash {
        linkedGcash {
          id
          accountId
          cashOutEnrollmentGcashId
          origin
          status
          gcashEnrollmentRecord {
            ...GcashEnrollmentRecordFields
          }
        }
        pendingRecord {
          ...GcashEnrollmentRecordFields
        }
      }
    }
  `,
  [GCASH_RECORD],
);

export const GET_GCASH_ENROLLMENT_RECORD = graphql(
  `
    query getGcashEnrollmentRecord($input: GetGcashEnrollmentRecordInput) {
      getGcashEnrollmentRecord(input: $input) {
        ...GcashEnrollmentRecordFields
      }
    }
  `,
  [GCASH_RECORD],
);

export const POST_CASH_OUT_ENROLLMENG_GCASH = graphql(`
  mutation postCashOutEnrollmentGcash($input: PostCashOutEnrollmentGcashInput) {
    postCashOutEnrollmentGcash(input: $input) {
      id
      mobile
      status
    }
  }
`);

export const GET_GCASH_LINK_OTP = graphql(`
  query getGcashLinkOTP($input: GetGcashLinkOTPInput) {
    getGcashLinkOTP(input: $input) {
      message
    }
  }
`);

export const PATCH_LINK_ACCOUNT = graphql(`
  mutation patchLinkAccount($input: PatchLinkAccountInput) {
    patchLinkAccount(input: $input) {
      message
    }
  }
`);

export const GET_MY_ACCOUNT_GCASH_FILL = graphql(`
  query {
    getMyAccount {
      id
      mobileNumber
      person {
        id
        firstName
        middleName
        lastName
        birthdate
        emailAddress
        address {
          line1
          line2
          postalCode
          city {
            citymunDesc
          }
          province {
            provDesc
          }
        }
      }
    }
  }
`);
