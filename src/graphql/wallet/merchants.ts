import { graphql } from './tada';

export const POST_REQUEST_MERCHANT_PAYMENT = graphql(`
  mutation {
    postRequestMerchantPayment
  }
`);

export const POST_MERCHANT_PAYMENT = graphql(`
  mutation postMerchantPayment($input: PostMerchantPaymentInput) {
    postMerchantPayment(input: $input) {
      id
      createdAt
      amount
      serviceFee
      paymentType
      serviceFeeAmount
      transaction {
        id
        refNo
        createdAt
        amount
      }
    }
  }
`);
