import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const PRODUCT_VOUCHER_FIELDS = graphql(`
  fragment ProductVoucherFields on FoodProductVoucher {
    id
    voucherCode
    voucherName
    vname
  }
`);

export type FoodProductVoucher = ResultOf<typeof PRODUCT_VOUCHER_FIELDS>;

export const PRODUCT_FIELDS = graphql(
  `
    fragment ProductFields on FoodProduct {
      Id
      contSellingIsset
      itemid
      catId
      itemname
      summary
      basePrice
      price
      stocks
      maxQty
      maxQtyIsset
      enabled
      otherinfo
      tags
      filename
      sysShop
      productImages {
        filename
      }
      resellerDiscount {
        discRatetype
        referralDiscount
        referralShopRate
      }
      options {
        id
        optionName
        isRequired
        noOfSelection
        status
        optionLogs {
          id
          optionName
          optionPrice
          status
          optionDetailsId
        }
      }
      variants {
        Id
        itemid
        catId
        contSellingIsset
        itemname
        price
        stocks
        maxQty
        enabled
        otherinfo
        tags
        summary
        filename
        sysShop
        maxQtyIsset
      }
      promotionVouchers {
        ...ProductVoucherFields
      }
      orderOnOff
    }
  `,
  [PRODUCT_VOUCHER_FIELDS],
);

/** Products in a menu have `promoVoucher`, and the details of a single product have `productVouchers`. */
export type FoodProduct = ResultOf<typeof PRODUCT_FIELDS> & {
  promoVoucher?: FoodProductVoucher | null;
  productVouchers?: FoodProductVoucher[] | null;
};
export type FoodProductVariant = FoodProduct['variants'][number];
export type FoodProductOption = FoodProduct['options'][number];
export type FoodOptionChoice = FoodProductOption['optionLogs'][number];

export const GET_PRODUCT_CATEGORIES = graphql(`
  query getProductCategories($input: GetProductCategoriesInput) {
    getProductCategories(input: $input) {
      id
      categoryName
      key
      title
    }
  }
`);

export type FoodProductCategory = ResultOf<typeof GET_PRODUCT_CATEGORIES>['getProductCategories'][number];

export const GET_PRODUCTS_BY_SHOP_CATEGORY = graphql(
  `
    query getProductsByShopCategory($input: GetProductByShopCategoryInput) {
      getProductsByShopCategory(input: $input) {
        ...ProductFields
        promoVoucher {
          ...ProductVoucherFields
        }
      }
    }
  `,
  [PRODUCT_FIELDS, PRODUCT_VOUCHER_FIELDS],
);

export const GET_SEARCH_PRODUCTS_BY_SHOP = graphql(
  `
    query getSearchProductsByShop($input: GetSearchProductByShopInput) {
      getSearchProductsByShop(input: $input) {
        ...ProductFields
      }
    }
  `,
  [PRODUCT_FIELDS],
);

export const GET_PRODUCT_DETAILS = graphql(
  `
    query getProductDetails($input: GetProductDetailsInput) {
      getProductDetails(input: $input) {
        ...ProductFields
        productVouchers {
          ...ProductVoucherFields
        }
      }
    }
  `,
  [PRODUCT_FIELDS, PRODUCT_VOUCHER_FIELDS],
);
