import type { VariablesOf } from 'gql.tada';
import { graphql } from './tada';

/** `success` is 1 if the money is reserved. Otherwise `message` is a JSON string. */
export const REQUEST_TAKE_MONEY = graphql(`
  mutation postRequestTakeMoney($input: PostRequestTakeMoneyInput) {
    postRequestTakeMoney(input: $input) {
      success
      message
      data {
        message
        requestTakeMoneyId
        validator
      }
      hash_amount
      orderRefNum
    }
  }
`);

/** `status` is the string "200" for a placed order. */
export const PATCH_PLACE_CUSTOMER_ORDER = graphql(`
  mutation checkoutOrder($input: CheckOutOrderInput!) {
    checkoutOrder(input: $input) {
      status
      message
      referenceNum
    }
  }
`);

export type CheckOutOrderInput = VariablesOf<typeof PATCH_PLACE_CUSTOMER_ORDER>['input'];
export type FoodOrderLog = CheckOutOrderInput['order_logs'][number];
