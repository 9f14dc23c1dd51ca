import { graphql } from './tada';

export const GET_CHECKOUT_DATA = graphql(`
  query getCheckoutData($input: GetCheckoutDataInput) {
    getCheckoutData(input: $input) {
      address {
        id
        address
        receiverName
        receiverContact
        regionId
        provinceId
        municipalityId
        fullAddress
        landmark
        shippingSummary {
          id
          rateName
          rateAmount
          fromDay
          toDay
          deliveryDate
        }
      }
      vouchers {
        id
        vcode
      }
      paymentMethods {
        id
        paycode
        description
      }
      shippingRates {
        signature
        date_today
        shopid
        des_lat
        des_lng
        origin_lat
        origin_lng
      }
      shippingRatePayload
      cartrawdata
      autoShippingPayload
      promotionVoucherPayload
      consumer
    }
  }
`);

export const CHECK_ITEM_FROM_CHECKOUT = graphql(`
  query checkItemFromCheckout($input: CheckItemFromCheckoutInput) {
    checkItemFromCheckout(input: $input) {
      id
      status
      noOfStocks
      contSellingIsset
      validItems
      invalidItems
      payload
    }
  }
`);

export const GET_HASH_AMOUNT = graphql(`
  query getHashDeliveryAmount($input: GetHashDeliveryAmountInput) {
    getHashDeliveryAmount(input: $input) {
      data
    }
  }
`);

export const GET_PAYVORNA_PAYMENT_METHOD = graphql(`
  query getPayVornaPaymentMethod($input: GetPaymentMethodInput) {
    getPayVornaPaymentMethod(input: $input) {
      paycode
      description
      paymentMethodId
      paymentMethodName
      images {
        imagePath
      }
    }
  }
`);

export const GET_PAYVORNA_PROCESSING_FEE = graphql(`
  query getPayVornaProcessingFee($input: GetProcessingFeeInput) {
    getPayVornaProcessingFee(input: $input) {
      partner
      processingFee
      totalAmount
    }
  }
`);

export const GET_PAYVORNA_INITIATE_PAYMENT_URL = graphql(`
  query getPayVornaInitiatePaymentUrl($input: PatchInitiatePaymentInput) {
    getPayVornaInitiatePaymentUrl(input: $input) {
      url
      returnUrl
    }
  }
`);
