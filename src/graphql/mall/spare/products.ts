import { PROMOTION_FIELDS } from '../fields';
import { graphql } from '../tada';

export const GET_PRODUCTS = graphql(`
  query getProducts($input: GetProductsInput) {
    getProducts(input: $input) {
      Id
      itemname
      price
      soldCount
      noOfStocks
      discountRate
      refComDiscountRate
      refCom
      images {
        arrangement
        filename
      }
    }
  }
`);

export const GET_PRODUCT_BY_CATEGORY = graphql(
  `
    query getProductByCategory($input: GetProductByCategoryInput) {
      getProductByCategory(input: $input) {
        itemname
        price
        compareAtPrice
        discountRate
        refComDiscountRate
        refCom
        variantSummary {
          variantType
          variantList
        }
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

export const GET_PROMOTIONS = graphql(`
  query {
    getPromotions {
      productId
      promoPrice
      startDate
      endDate
      product {
        itemname
        otherinfo
        price
        compareAtPrice
        images {
          filename
          arrangement
        }
      }
    }
  }
`);
