import { PRODUCT_FIELDS, PROMOTION_FIELDS } from './fields';
import { graphql, type Key } from './tada';

export const GET_SHOP_DETAILS = graphql(
  `
    query getShopDetails($input: GetShopDetailsInput) {
      getShopDetails(input: $input) {
        id
        shopcode
        shopname
        address
        totalProducts
        products {
          ...ProductFields
          noOfStocks
          contSellingIsset
          promoIsset
          promotions {
            ...PromotionFields
          }
        }
        profileImages {
          logo
          banner
        }
      }
    }
  `,
  [PRODUCT_FIELDS, PROMOTION_FIELDS],
);

/** A seller. Each document requests some of these fields. */
export interface MallShop {
  id: Key;
  shopname?: string | null;
  address?: string | null;
  profileImages?: { logo: string | null; banner?: string | null } | null;
}

export const SEARCH_SHOP_PRODUCT = graphql(
  `
    query searchShopProduct($input: SearchShopProductInput) {
      searchShopProduct(input: $input) {
        Id
        sysShop
        itemname
        price
        discountRate
        compareAtPrice
        soldCount
        noOfStocks
        refComDiscountRate
        images {
          filename
        }
        promoIsset
        promotions {
          ...PromotionFields
        }
      }
    }
  `,
  [PROMOTION_FIELDS],
);

export const GET_SHOP_SEARCH_SUGGESTIONS = graphql(
  `
    query getSearchSuggestions($input: SearchShopProductInput) {
      getSearchSuggestions(input: $input) {
        Id
        sysShop
        itemname
        tags
        price
        discountRate
        noOfStocks
        images {
          filename
        }
        promoIsset
        promotions {
          ...PromotionFields
        }
      }
    }
  `,
  [PROMOTION_FIELDS],
);
