import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const VOUCHER_FIELDS = graphql(`
  fragment VoucherFields on FoodVoucher {
    id
    key
    shopid
    amount
    minimum
    minimum_price
    sf_discount
    valid
    valid_from
    valid_until
    vcode
    vname
    is_percentage
    is_subsidize
    on_top
    handle_shipping_promo
    code_required
    limit_perCustomer
    payment_method
    percentage_subsidize
    company_id
    region
    requirement
    set_end_date
    no_of_stocks
    voucher_id
    voucher_type
    voucher_code
    voucher_name
    voucher_category
    vcode_isset
    reimburse_amount
    service_fee_discount
    discounted_totalamount
    discount_totalamount
    discount_type
    discount_amount
    discount_cap
    minimum_purchase
    shouldered_by
    start_date
    end_date
    product_id
    regions
    type
    items {
      product_id
      amount
      total_amount
      srp_amount
      srp_totalamount
      quantity
      discounted_amount
      discounted_totalamount
      discount_amount
      discount_totalamount
      on_top
      service_fee
      rudidir_comm
      single_servicefee_discount
      item_servicefee_discount
    }
  }
`);

/**
 * `type` is "shipping" or "promotion" for a code that the user typed, and "auto" or "deal" for a voucher that the
 * service applies by itself. The app adds two fields: `origAmount` is the amount that the service sent, because
 * `amount` becomes the discount on the delivery fee. `isOff` marks a voucher that isn't valid with the chosen payment
 * method.
 */
export type FoodVoucher = ResultOf<typeof VOUCHER_FIELDS> & { origAmount?: number; isOff?: boolean };
export type FoodVoucherItem = NonNullable<FoodVoucher['items']>[number];
export type AmountComputationRow = ReturnType<typeof graphql.scalar<'AmountComputationRow'>>;

export const GET_SHIPPING_FEE = graphql(`
  query getShippingFee($input: GetShippingFeeInput!) {
    getShippingFee(input: $input) {
      success
      price
      hash
      hash_price
    }
  }
`);

export type ShippingFee = ResultOf<typeof GET_SHIPPING_FEE>['getShippingFee'];

export const GET_AUTO_SHIPPING = graphql(
  `
    query getAutoShipping($input: ShippingInput) {
      getAutoShipping(input: $input) {
        success
        message
        type
        voucher {
          ...VoucherFields
        }
        promotion {
          ...VoucherFields
        }
      }
    }
  `,
  [VOUCHER_FIELDS],
);

export type AutoShipping = ResultOf<typeof GET_AUTO_SHIPPING>['getAutoShipping'];

export const GET_VOUCHER_CODE = graphql(
  `
    query getVoucherCode($input: VoucherInput) {
      getVoucherCode(input: $input) {
        success
        message
        type
        voucher {
          ...VoucherFields
        }
      }
    }
  `,
  [VOUCHER_FIELDS],
);

export const GET_PAYMENT_METHOD_VALIDATION = graphql(
  `
    query getPaymentValidation($input: PaymentValidationInput) {
      getPaymentValidation(input: $input) {
        success
        message
        type
        voucher {
          ...VoucherFields
        }
      }
    }
  `,
  [VOUCHER_FIELDS],
);
