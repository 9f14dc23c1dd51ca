import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_CHECK_ACCOUNT = graphql(`
  query getCheckAccount($input: GetCheckAccountInput) {
    getCheckAccount(input: $input) {
      id
      mobileNumber
      status
      motherId
      person {
        id
        firstName
        middleName
        lastName
        mobileNumber
        emailAddress
        birthdate
        selfieImage
        gender
        accountType {
          linkLimit
        }
      }
    }
  }
`);

export type LinkableAccount = NonNullable<ResultOf<typeof GET_CHECK_ACCOUNT>['getCheckAccount']>;

export const GET_LINK_ACCOUNT_OTP = graphql(`
  query getLinkAccountOTP($input: GetLinkAccountOTPInput) {
    getLinkAccountOTP(input: $input) {
      message
    }
  }
`);

export const VERIFY_LINK_ACCOUNT_OTP = graphql(`
  query verifyLinkAccountOTP($input: VerifyLinkAccountOTPInput) {
    verifyLinkAccountOTP(input: $input) {
      message
    }
  }
`);
