import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const ACCOUNT_FIELDS = graphql(`
  fragment AccountFields on FoodAccount {
    id
    userId
    zarvikUserid
    firstName
    lastName
    conno
    email
    address1
    address2
    areaid
    gender
    status
  }
`);

/** `userId` is the user's id in the food service, and `zarvikUserid` the one in the main service. */
export type FoodAccount = ResultOf<typeof ACCOUNT_FIELDS>;

const WALLET_STATUS_FIELDS = graphql(`
  fragment WalletStatusFields on FoodWalletStatus {
    status
    account {
      id
      motherReferenceNumber
    }
  }
`);

/** `status` is 0 for declined, 1 for verified and 2 for pending. */
export type FoodWalletStatus = ResultOf<typeof WALLET_STATUS_FIELDS>;

const RESELLER_FIELDS = graphql(`
  fragment ResellerFields on FoodReseller {
    referralCode
    franchiseeCode
    franchiseeAccountType
  }
`);

export type FoodReseller = ResultOf<typeof RESELLER_FIELDS>;

export const CREATE_ACCOUNT = graphql(`
  mutation createAccount($input: AccountInput!) {
    createAccount(input: $input) {
      status
      message
    }
  }
`);

export const GET_ACCOUNT = graphql(
  `
    query getAccount($input: GetAccountInput!) {
      getAccount(input: $input) {
        ...AccountFields
      }
    }
  `,
  [ACCOUNT_FIELDS],
);

/** Returns null for a user without a wallet. */
export const GET_KYC_STATUS = graphql(
  `
    query getKycStatus($input: KycAccount) {
      getKycStatus(input: $input) {
        ...WalletStatusFields
      }
    }
  `,
  [WALLET_STATUS_FIELDS],
);

export const GET_CONSUMER_TYPE = graphql(
  `
    query getConsumer {
      getConsumer {
        ...ResellerFields
      }
    }
  `,
  [RESELLER_FIELDS],
);
