import type { ResultOf } from 'gql.tada';
import { type MallPromotion, PRODUCT_FIELDS, PROMOTION_FIELDS } from './fields';
import { type Amount, graphql, type Key } from './tada';

/** A product in a list. Each list requests some of the optional fields. */
export interface MallProduct {
  Id: Key;
  itemname: string;
  name?: string | null;
  price: Amount;
  compareAtPrice?: Amount | null;
  discountRate?: string | null;
  refComDiscountRate?: string | null;
  noOfStocks?: number;
  contSellingIsset?: number;
  images?: readonly { filename: string | null }[] | null;
  promoIsset?: number | null;
  promotions?: MallPromotion | null;
}

export const GET_TOP_PRODUCTS = graphql(
  `
    query getTopProducts($input: GetProductsInput) {
      getTopProducts(input: $input) {
        ...ProductFields
        name
        weeklySold
        noOfStocks
        refCom
        promoIsset
        promotions {
          ...PromotionFields
        }
      }
    }
  `,
  [PRODUCT_FIELDS, PROMOTION_FIELDS],
);

export const GET_FEATURED_PRODUCTS = graphql(
  `
  query getFeaturedProducts($input: GetProductsInput) {
    getFeaturedProducts(input: $input) {
      ...ProductFields
      noOfStocks
      otherinfo
      refCom
    }
  }
`,
  [PRODUCT_FIELDS],
);

export const GET_PRODUCT_DETAILS = graphql(
  `
    query getProductDetails($input: GetProductDetailsInput) {
      getProductDetails(input: $input) {
        Id
        itemname
        catId
        otherinfo
        summary
        tags
        noOfStocks
        enabled
        price
        compareAtPrice
        discountRate
        refComDiscountRate
        refCom
        soldCount
        weeklySold
        contSellingIsset
        images {
          arrangement
          filename
          resized_520
        }
        shop {
          id
          shopcode
          shopname
          address
          totalProducts
          profileImages {
            logo
          }
        }
        variations {
          Id
          itemname
          otherinfo
          summary
          tags
          noOfStocks
          price
          compareAtPrice
          discountRate
          refComDiscountRate
          refCom
          soldCount
          images {
            arrangement
            filename
            resized_520
          }
          shop {
            id
            shopcode
            shopname
            address
            totalProducts
            profileImages {
              logo
            }
          }
        }
        relevantProducts {
          ...ProductFields
          noOfStocks
          refCom
        }
        promoIsset
        promotions {
          ...PromotionFields
        }
      }
    }
  `,
  [PRODUCT_FIELDS, PROMOTION_FIELDS],
);

export type MallProductDetail = NonNullable<ResultOf<typeof GET_PRODUCT_DETAILS>['getProductDetails']>;
export type MallVariation = NonNullable<MallProductDetail['variations']>[number];

export const GET_SHARE_PRODUCT = graphql(`
  query getShareProduct($input: GetShareProductInput) {
    getShareProduct(input: $input)
  }
`);

export const GET_ADS = graphql(`
  query {
    getAdvertisements {
      Id
      price
      image
    }
  }
`);

export const SEARCH_PRODUCT = graphql(
  `
    query searchProduct($input: SearchProductInput) {
      searchProduct(input: $input) {
        ...ProductFields
        promoIsset
        promotions {
          ...PromotionFields
        }
      }
    }
  `,
  [PRODUCT_FIELDS, PROMOTION_FIELDS],
);

export const SEARCH_PRODUCT_SUGGESTIONS = graphql(`
  query searchProductSuggestions($input: SearchProductInput) {
    searchProductSuggestions(input: $input) {
      itemname
      tags
    }
  }
`);
