import { graphql } from '../tada';

export const POST_CHECKOUT = graphql(`
  mutation postCheckout($input: PostCheckoutInput) {
    postCheckout(input: $input) {
      success
      message
      orderId
      orderReferenceNum
    }
  }
`);

export const GET_APPLY_VOUCHER = graphql(`
  query applyVoucher($input: ApplyVoucherInput) {
    applyVoucher(input: $input) {
      id
      shopid
      vcode
      vamount
    }
  }
`);
