import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_CUSTOMER_IF_EXIST = graphql(`
  query getCustomerIfExist($input: GetCustomerIfExistInput) {
    getCustomerIfExist(input: $input) {
      appSignature
      walletSignature
      id
      userId
      firstName
      lastName
      email
      address1
      addresses {
        id
        address
        landmark
        defaultAdd
      }
      cartCount
    }
  }
`);

/** The signatures are credentials. Without an `id` the person isn't a customer yet. */
export type CustomerRecord = NonNullable<ResultOf<typeof GET_CUSTOMER_IF_EXIST>['getCustomerIfExist']>;

export const GET_CUSTOMER_RECORDS = graphql(`
  query getCustomerRecords($input: GetCustomerRecordInput) {
    getCustomerRecords(input: $input) {
      cart
      notifications
    }
  }
`);

export const POST_CONTACT_SUPPORT = graphql(`
  mutation postContactSupport($input: PostContactSupportInput) {
    postContactSupport(input: $input) {
      signature
    }
  }
`);

export const GET_ACCOUNT = graphql(`
  query getAccount($input: GetAccountInput) {
    getAccount(input: $input) {
      id
      mobileNumber
      status
      motherId
      person {
        id
        firstName
        middleName
        lastName
      }
    }
  }
`);

export const GET_MY_FAVORITES = graphql(`
  query getMyFavorites($input: GetMyFavoritesInput) {
    getMyFavorites(input: $input) {
      id
      items {
        product {
          Id
          itemname
          otherinfo
          price
          compareAtPrice
          discountRate
          noOfStocks
          images {
            filename
          }
        }
      }
      shop {
        id
        shopname
        profileImages {
          logo
          banner
        }
      }
    }
  }
`);

export const GET_MY_FOLLOWING = graphql(`
  query getMyFollowing($input: GetMyFollowingInput) {
    getMyFollowing(input: $input) {
      id
      shop {
        id
        shopname
        profileImages {
          logo
          banner
        }
      }
    }
  }
`);
