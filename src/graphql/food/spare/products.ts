import { PRODUCT_FIELDS } from '../products';
import { graphql } from '../tada';

export const GET_PRODUCTS_BY_SHOP = graphql(
  `
    query getProductsByShop($input: GetProductsByShopInput) {
      getProductsByShop(input: $input) {
        ...ProductFields
      }
    }
  `,
  [PRODUCT_FIELDS],
);
