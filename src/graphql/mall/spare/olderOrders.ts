import { graphql } from '../tada';

export const GET_ORDER_DETAILS = graphql(`
  query getOrderDetails($input: GetOrderDetailsInput) {
    getOrderDetails(input: $input) {
      id
      referenceNum
      totalAmount
      dateOrdered
      dateOrderProcessed
      dateReadyPickup
      dateBookingConfirmed
      dateFulfilled
      dateShipped
      dateReceived
      dateConfirmed
      formattedDateOrdered
      formattedDateReceived
      shipping {
        store {
          id
          shopname
        }
        deliveryAmount
        orderPlaced
      }
      orderData {
        id
        productId
        totalAmount
        quantity
        product {
          itemname
          name
          price
          compareAtPrice
          variant
          img {
            filename
          }
        }
      }
      orderHistory {
        action
        formatDate
        formatTime
        formattedDateTime
        dateCreated
        username
      }
    }
  }
`);

const TRANSACTION_PARTS = graphql(`
  fragment TransactionParts on Transaction {
    id
    userId
    referenceNum
    orderTotal
    orderPlaced
    items {
      shop {
        id
        shopname
      }
      shipping {
        deliveryAmount
        daystoship
        daystoshipTo
        orderPlaced
        receiveBy
      }
      products {
        data {
          quantity
          totalAmount
          product {
            Id
            itemname
            name
            variant
            price
            compareAtPrice
            enabled
            img {
              filename
            }
          }
        }
      }
    }
  }
`);

export const GET_CONFIRMED_TRANSACTIONS = graphql(
  `
    query getConfirmedTransactions($input: GetOrdersInput) {
      getConfirmedTransactions(input: $input) {
        ...TransactionParts
      }
    }
  `,
  [TRANSACTION_PARTS],
);

export const GET_TOSHIP_TRANSACTIONS = graphql(
  `
    query getToShipTransactions($input: GetOrdersInput) {
      getToShipTransactions(input: $input) {
        ...TransactionParts
      }
    }
  `,
  [TRANSACTION_PARTS],
);

export const GET_TORECEIVE_TRANSACTIONS = graphql(
  `
    query getToReceiveTransactions($input: GetOrdersInput) {
      getToReceiveTransactions(input: $input) {
        ...TransactionParts
      }
    }
  `,
  [TRANSACTION_PARTS],
);

export const GET_COMPLETED_TRANSACTIONS = graphql(
  `
    query getCompletedTransactions($input: GetOrdersInput) {
      getCompletedTransactions(input: $input) {
        orderReceived
        ...TransactionParts
      }
    }
  `,
  [TRANSACTION_PARTS],
);

const ORDER_PARTS = graphql(`
  fragment OrderParts on Order {
    id
    referenceNum
    totalAmount
    shipping {
      shop {
        id
        shopname
      }
      deliveryAmount
      orderPlaced
    }
    orderData {
      productId
      totalAmount
      quantity
      product {
        itemname
        price
        compareAtPrice
        variation
        img {
          filename
        }
      }
    }
  }
`);

export const GET_PROCESSING_ORDERS = graphql(
  `
    query getProcessingOrders($input: GetOrdersInput) {
      getProcessingOrders(input: $input) {
        ...OrderParts
        shipping {
          daystoship
          daystoshipTo
        }
      }
    }
  `,
  [ORDER_PARTS],
);

export const GET_TOSHIP_ORDERS = graphql(
  `
    query getToShipOrders($input: GetOrdersInput) {
      getToShipOrders(input: $input) {
        ...OrderParts
        shipping {
          daystoship
          daystoshipTo
        }
      }
    }
  `,
  [ORDER_PARTS],
);

export const GET_TORECEIVE_ORDERS = graphql(
  `
    query getToReceiveOrders($input: GetOrdersInput) {
      getToReceiveOrders(input: $input) {
        ...OrderParts
        shipping {
          daystoship
          daystoshipTo
          receiveBy
        }
        orderData {
          id
        }
      }
    }
  `,
  [ORDER_PARTS],
);

export const GET_COMPLETED_ORDERS = graphql(
  `
    query getCompletedOrders($input: GetOrdersInput) {
      getCompletedOrders(input: $input) {
        ...OrderParts
        formattedDateOrdered
        formattedDateReceived
        orderData {
          id
        }
      }
    }
  `,
  [ORDER_PARTS],
);
