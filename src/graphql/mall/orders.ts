import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_TRANSACTIONS = graphql(`
  query getActivities($input: getActivitiesInput) {
    getActivities(input: $input) {
      id
      referenceNum
      paymentMethod
      dateOrdered
      totalAmount
      unpaidOrder
      orderStatus
      orderType
      orderIds
      shopIds
      status
      orders {
        orderId
        shopId
        shopName
        totalItems
        items {
          productId
          quantity
          data {
            sysShop
            itemname
            name
            price
            variant
            enabled
          }
        }
      }
      history
    }
  }
`);

export type MallOrder = NonNullable<ResultOf<typeof GET_TRANSACTIONS>['getActivities']>[number];

export const GET_ACTIVIY_ORDER_DETAILS = graphql(`
  query getActivityOrderDetails($input: getOrderDetailsInput) {
    getActivityOrderDetails(input: $input) {
      status
      referenceNum
      paymentMethod
      totalAmount
      srpTotalamount
      actualTotalamount
      accountType
      payments
      location
      logs
      orders {
        shopId
        shopName
        totalItems
        shippingFee
        totalAmount
        items {
          productId
          quantity
          data {
            enabled
            itemname
            name
            price
            variant
            img {
              filename
            }
          }
        }
      }
      discounts
    }
  }
`);

export const GET_BUY_AGAIN = graphql(`
  query getBuyAgain($input: getBuyAgainInput) {
    getBuyAgain(input: $input) {
      invalidItems
      toaddItems
      toupdateItems
    }
  }
`);
