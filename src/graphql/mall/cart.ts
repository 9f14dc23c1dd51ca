import type { ResultOf } from 'gql.tada';
import { PROMOTION_FIELDS } from './fields';
import { graphql } from './tada';

export const GET_MY_CART = graphql(
  `
    query getMyCart($input: GetMyCartInput) {
      getMyCart(input: $input) {
        count
        total
        raw {
          shopid
          branchid
          userid
          quantity
          productid
          product {
            itemname
            name
            variant
            price
            compareAtPrice
            noOfStocks
            contSellingIsset
            img {
              filename
            }
            enabled
          }
        }
        parsed {
          shop {
            id
            shopname
            profileImages {
              logo
            }
          }
          data {
            id
            shopid
            quantity
            product {
              Id
              itemname
              name
              variant
              price
              compareAtPrice
              noOfStocks
              contSellingIsset
              img {
                filename
              }
              images {
                filename
              }
              enabled
              promotions {
                ...PromotionFields
              }
            }
          }
        }
      }
    }
  `,
  [PROMOTION_FIELDS],
);

export type MallCart = NonNullable<ResultOf<typeof GET_MY_CART>['getMyCart']>;

export const GET_VERIFY_ADD_TO_CART = graphql(`
  query getVerifyAddToCart($input: GetVerifyAddToCartInput) {
    getVerifyAddToCart(input: $input) {
      productId
      quantity
      variant
      code
      status
      message
      price
      compareAtPrice
    }
  }
`);

export type CartVerdict = NonNullable<ResultOf<typeof GET_VERIFY_ADD_TO_CART>['getVerifyAddToCart']>;

export const CHECK_ITEM_FROM_CART = graphql(`
  query checkItemFromCart($input: CheckItemFromCartInput) {
    checkItemFromCart(input: $input) {
      id
      quantity
    }
  }
`);

export const GET_VERIFY_CHECKOUT = graphql(`
  query getVerifyCheckout($input: GetVerifyCheckoutInput) {
    getVerifyCheckout(input: $input) {
      isValid
      validItems
      invalidItems
    }
  }
`);
