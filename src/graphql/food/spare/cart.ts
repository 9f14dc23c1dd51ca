import { CART_ITEM_FIELDS } from '../cart';
import { graphql } from '../tada';

export const GET_TEMPORARY_CART = graphql(
  `
    query getTemporaryCart($input: GetTemporaryCartInput) {
      getTemporaryCart(input: $input) {
        totalAmount
        addonsTotalAmount
        totalAmountWithAddons
        items {
          ...CartItemFields
        }
      }
    }
  `,
  [CART_ITEM_FIELDS],
);

/** `shopid` is 0 if the user has no cart. */
export const CHECK_HAS_TEMPORARY_CART = graphql(`
  query checkHasTemporaryCart($input: CheckHasTemporaryCartInput) {
    checkHasTemporaryCart(input: $input) {
      shopid
    }
  }
`);
