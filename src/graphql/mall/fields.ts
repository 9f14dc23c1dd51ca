import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const PROMOTION_FIELDS = graphql(`
  fragment PromotionFields on Promotion {
    promoType
    promoPrice
    promoRate
    name
    lossPromo
    duration
  }
`);

export type MallPromotion = ResultOf<typeof PROMOTION_FIELDS>;

/** The fields of a product that most lists request. */
export const PRODUCT_FIELDS = graphql(`
  fragment ProductFields on Product {
    Id
    itemname
    price
    compareAtPrice
    discountRate
    refComDiscountRate
    soldCount
    images {
      arrangement
      filename
    }
  }
`);
