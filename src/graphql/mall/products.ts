import type { ResultOf } from 'gql.tada';
import { type MallPromotion, PROMOTION_FIELDS } from './fields';
import { type Amount, graphql, type Key } from './tada';

/** What every list tells of a product; each selects some more. */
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
        Id
        itemname
        name
        price
        soldCount
        weeklySold
        noOfStocks
        discountRate
        compareAtPrice
        refComDiscountRate
        refCom
        images {
          arrangement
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

export const GET_FEATURED_PRODUCTS = graphql(`
  query getFeaturedProducts($input: GetProductsInput) {
    getFeaturedProducts(input: $input) {
      Id
      itemname
      price
      soldCount
      noOfStocks
      discountRate
      refComDiscountRate
      otherinfo
      compareAtPrice
      refCom
      images {
        arrangement
        filename
      }
    }
  }
`);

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
          Id
          itemname
          price
          soldCount
          noOfStocks
          compareAtPrice
          discountRate
          refComDiscountRate
          refCom
          images {
            arrangement
            filename
          }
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
        Id
        itemname
        price
        discountRate
        refComDiscountRate
        compareAtPrice
        soldCount
        images {
          arrangement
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

export const SEARCH_PRODUCT_SUGGESTIONS = graphql(`
  query searchProductSuggestions($input: SearchProductInput) {
    searchProductSuggestions(input: $input) {
      itemname
      tags
    }
  }
`);
