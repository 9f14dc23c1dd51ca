import { graphql } from '../tada';

export const GET_CUSTOMER_RECORDS = graphql(`
  query getCustomerRecords($input: GetCustomerRecordInput) {
    getCustomerRecords(input: $input) {
      cart
      notifications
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
