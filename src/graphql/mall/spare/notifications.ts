import { graphql } from '../tada';

export const GET_ORDERS_AND_HISTORY = graphql(`
  query getOrdersAndHistory($input: GetOrdersAndHistoryInput) {
    getOrdersAndHistory(input: $input) {
      read
      notificationId
      uuid
      id
      referenceNum
      history {
        uuid
        orderId
        content
        action
        hasLink
        statusText
        formatDate
        formatTime
        referenceNum
      }
      product {
        image {
          filename
        }
      }
      parent {
        description
        date
        time
      }
    }
  }
`);

export const GET_ORDER_HISTORY = graphql(`
  query getOrderHistory($input: GetOrderHistoryInput) {
    getOrderHistory(input: $input) {
      orderId
      content
      action
      hasLink
      formatDate
      referenceNum
      image {
        filename
      }
      history {
        orderId
        content
        action
        hasLink
        formatDate
        referenceNum
        image {
          filename
        }
      }
    }
  }
`);
