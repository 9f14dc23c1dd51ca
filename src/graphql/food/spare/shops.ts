import { graphql } from '../tada';

export const CHECK_SHOP_VALIDATIONS = graphql(`
  query checkShopValidations($input: CheckShopValidationsInput) {
    checkShopValidations(input: $input) {
      allowPickup
      isOpen
    }
  }
`);

export const RATE_SHOP = graphql(`
  mutation rateShop($input: ShopRatingInput) {
    rateShop(input: $input) {
      status
      message
    }
  }
`);

export const CHECK_IF_SHOP_WAS_RATED = graphql(`
  query checkIfShopWasRated($input: CheckIfShopWasRatedInput) {
    checkIfShopWasRated(input: $input) {
      status
    }
  }
`);
