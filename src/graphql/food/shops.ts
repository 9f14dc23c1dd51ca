import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const HOURS_FIELDS = graphql(`
  fragment HoursFields on FoodOperatingHours {
    id
    shopId
    fromTime
    toTime
    day
    status
    dayStatus
  }
`);

/** The times have the format "13:30:00". `day` is 1 for Monday to 7 for Sunday. */
export type FoodOperatingHours = ResultOf<typeof HOURS_FIELDS>;

const SHOP_VOUCHER_FIELDS = graphql(`
  fragment ShopVoucherFields on FoodShopVoucher {
    voucherName
    voucherCode
    validUntil
  }
`);

export type FoodShopVoucher = ResultOf<typeof SHOP_VOUCHER_FIELDS>;

const SHIPPING_PROMO_FIELDS = graphql(`
  fragment ShippingPromoFields on FoodShippingPromo {
    id
    shippingDiscountName
    shippingDiscountCode
    shopIds
    noOfStocks
  }
`);

export type FoodShippingPromo = ResultOf<typeof SHIPPING_PROMO_FIELDS>;

const SHOP_PROMOTION_FIELDS = graphql(`
  fragment ShopPromotionFields on FoodShopPromotion {
    id
    regionCodes
    voucherCode
    voucherName
  }
`);

export type FoodShopPromotion = ResultOf<typeof SHOP_PROMOTION_FIELDS>;

const LISTED_SHOP_FIELDS = graphql(
  `
    fragment ListedShopFields on FoodShop {
      id
      address
      shopname
      banner
      logo
      latitude
      longitude
      ratings
      estimatedDistance
      estimatedDeliveryTime
      allowPickup
      promoName
      shopVoucher {
        ...ShopVoucherFields
      }
      promos {
        ...ShippingPromoFields
      }
      promoByAdmin {
        ...ShippingPromoFields
      }
      promoByMerchant {
        ...ShippingPromoFields
      }
      promotionVouchers {
        ...ShopPromotionFields
      }
      hasOpen
      hasProduct
      operatingHours {
        ...HoursFields
      }
      nextOperatingHrs {
        ...HoursFields
      }
      dayLapsed
      orderOnOff
      customerReqOpt
    }
  `,
  [SHOP_VOUCHER_FIELDS, SHIPPING_PROMO_FIELDS, SHOP_PROMOTION_FIELDS, HOURS_FIELDS],
);

export type ListedShop = ResultOf<typeof LISTED_SHOP_FIELDS>;

const SHOP_DETAILS_FIELDS = graphql(
  `
    fragment ShopDetailsFields on FoodShop {
      id
      address
      shopname
      shopRegion
      shopCity
      banner
      logo
      latitude
      longitude
      ratings
      estimatedDistance
      estimatedDeliveryTime
      isOpen
      allowPickup
      email
      mobile
      hasProduct
      hasOpen
      shopVoucher {
        ...ShopVoucherFields
      }
      nextOperatingHrs {
        ...HoursFields
      }
      operatingHours {
        ...HoursFields
      }
      dayLapsed
    }
  `,
  [SHOP_VOUCHER_FIELDS, HOURS_FIELDS],
);

export type ShopDetails = ResultOf<typeof SHOP_DETAILS_FIELDS>;

const FOUND_SHOP_FIELDS = graphql(
  `
    fragment FoundShopFields on FoodShop {
      id
      ratings
      shopname
      logo
      banner
      address
      estimatedDistance
      estimatedDeliveryTime
      hasOpen
      hasProduct
      shopVoucher {
        ...ShopVoucherFields
      }
      nextOperatingHrs {
        ...HoursFields
      }
      operatingHours {
        ...HoursFields
      }
    }
  `,
  [SHOP_VOUCHER_FIELDS, HOURS_FIELDS],
);

export type FoundShop = ResultOf<typeof FOUND_SHOP_FIELDS>;

/** A restaurant from any request. The fields of a search result are always there, the others only in some responses. */
export type FoodShop = FoundShop & Partial<ListedShop & ShopDetails>;

export const GET_SHOPS = graphql(
  `
    query getShops($input: ShopInput) {
      getShops(input: $input) {
        ...ListedShopFields
      }
    }
  `,
  [LISTED_SHOP_FIELDS],
);

export const GET_SHOPS_W_PROMOTIONS = graphql(
  `
    query getPromoSections($input: ShopPromosInput) {
      getPromoSections(input: $input) {
        voucherName
        name
        shopsWithPromo {
          ...ListedShopFields
        }
      }
    }
  `,
  [LISTED_SHOP_FIELDS],
);

export type FoodPromoSection = ResultOf<typeof GET_SHOPS_W_PROMOTIONS>['getPromoSections'][number];

export const GET_SHOP_DETAILS = graphql(
  `
    query getShopDetails($input: GetShopDetailsInput) {
      getShopDetails(input: $input) {
        ...ShopDetailsFields
      }
    }
  `,
  [SHOP_DETAILS_FIELDS],
);

/** The restaurant accepts orders only while its `status` is "open". */
export const GET_SHOP_STATUS = graphql(`
  query getShopStatus($input: GetShopStatusInput!) {
    getShopStatus(input: $input) {
      shopname
      status
    }
  }
`);

export const GET_SEARCH_FOOD = graphql(
  `
    query getSearchFood($input: FoodInput!) {
      getSearchFood(input: $input) {
        ...FoundShopFields
      }
    }
  `,
  [FOUND_SHOP_FIELDS],
);

export const GET_SHOP_BY_CATEGORY = graphql(
  `
    query getShopByCategory($input: ShopCategoryInput!) {
      getShopByCategory(input: $input) {
        ...FoundShopFields
      }
    }
  `,
  [FOUND_SHOP_FIELDS],
);

export const GET_SHOP_BANNERS = graphql(`
  query getShopBanners {
    getShopBanners {
      id
      filename
      status
    }
  }
`);

export type FoodShopBanner = NonNullable<ResultOf<typeof GET_SHOP_BANNERS>['getShopBanners']>[number];
