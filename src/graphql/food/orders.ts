import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const ORDER_FIELDS = graphql(`
  fragment OrderFields on FoodTransaction {
    id
    sysShop
    referenceNum
    merchantId
    payvornaRef
    userId
    name
    conno
    email
    address
    landmark
    notes
    orderStatus
    dateDeclined
    dateFulfilled
    dateOrdered
    actualAmount
    actualTotalamount
    totalAmount
    deliveryAmount
    originalShippingFee
    paymentMethod
    dateAssigned
    dateOrderProcessed
    dateReadyPickup
    dateBookingConfirmed
    dateReturntosender
    dateRedeliver
    dateShipped
    dateReceived
    dateCancelled
    dateCancelledDeclined
    tDeliveryId
    tShareLink
    isconfirmed
    deliveryImgurl
    deliveryImgurl2
    orderIsfor
    isdeclined
    latitude
    longitude
    declinedNote
    srpTotalamount
    shopDetails {
      id
      shopname
      address
      logo
      latitude
      longitude
    }
    promoDetails {
      id
      shopId
      shippingDiscountName
      shippingDiscountCode
      email
      orderRefnum
      payvornaRef
      isPercentage
      amount
      orderDate
      paymentDate
      status
      validUntil
    }
    deliveryLogs {
      status
      createdAt
    }
    serviceType
    totalServiceFee
    revuzuShopResellerDiscount
    voucherDiscounts {
      id
      referenceNum
      voucherId
      voucherCode
      voucherName
      userId
      shopId
      productId
      region
      discountType
      discountAmount
      shoulderedBy
      paymentMethod
      status
      discountServiceFee
    }
  }
`);

const ORDER_LINE_FIELDS = graphql(`
  fragment OrderLineFields on FoodOrderDetail {
    id
    basePrice
    orderId
    productId
    quantity
    srpAmount
    srpTotalamount
    amount
    totalAmount
    refcomTotalamount
    refcomRate
    orderType
    addons
    status
    exrateNToPhp
    exratePhpToN
    currency
    curcode
    notes
    totalAmountWithAddons
    resellerDiscount
    productDetails {
      Id
      itemname
      filename
      parentProductId
      parentProductName
    }
  }
`);

export const GET_ORDER_TRANSACTIONS = graphql(
  `
    query getTransactions($input: GetTransactionInput) {
      getTransactions(input: $input) {
        ...OrderFields
        deliveryFee
        orderDetails {
          ...OrderLineFields
        }
      }
    }
  `,
  [ORDER_FIELDS, ORDER_LINE_FIELDS],
);

export type ListedOrder = ResultOf<typeof GET_ORDER_TRANSACTIONS>['getTransactions'][number];

export const GET_ORDER_TRANSACTION_BY_REF_NUM = graphql(
  `
    query getTransactionByRefNum($input: GetTransactionByRefNumInput) {
      getTransactionByRefNum(input: $input) {
        ...OrderFields
        promoDiscounts
        srpTotal
        resellerDiscountTotal
        refundTotal
        orderDetails {
          ...OrderLineFields
          resellerRate
          isModified
        }
        rebooked
        estimatedDistance
        declinedBy
      }
    }
  `,
  [ORDER_FIELDS, ORDER_LINE_FIELDS],
);

/** The `date...` fields of steps that haven't happened yet are "Invalid date". */
export type FoodTransaction = NonNullable<ResultOf<typeof GET_ORDER_TRANSACTION_BY_REF_NUM>['getTransactionByRefNum']>;
export type FoodOrderDetail = FoodTransaction['orderDetails'][number];
export type FoodVoucherDiscountLine = NonNullable<FoodTransaction['voucherDiscounts']>[number];

export const GET_RIDER_DETAILS = graphql(`
  query getDeliveryDetails($input: DeliveryDetailsInput) {
    getDeliveryDetails(input: $input) {
      deliveryId
      distance
      duration
      driver {
        averageRating
        lastLatitude
        lastLongitude
        user {
          username
          person {
            firstName
            middleName
            lastName
            avatar
            avatarThumbnail
          }
        }
        vehicle {
          plateNumber
          brand {
            brand
          }
          model {
            model
          }
        }
      }
      deliveryLogs {
        status
        createdAt
      }
    }
  }
`);

export type FoodDeliveryDetails = NonNullable<ResultOf<typeof GET_RIDER_DETAILS>['getDeliveryDetails']>;

export const PATCH_CANCEL_CUSTOMER_ORDER = graphql(`
  mutation cancelOrder($input: CancelOrderInput!) {
    cancelOrder(input: $input) {
      status
      message
    }
  }
`);
