// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type Outcome = {
  status: Resolvable<number>;
  message: Resolvable<string>;
};

export type FoodAccount = {
  id: Resolvable<string | number>;
  userId: Resolvable<string | number>;
  zarvikUserid: Resolvable<string | number>;
  firstName?: Resolvable<Nullable<string>>;
  lastName?: Resolvable<Nullable<string>>;
  conno?: Resolvable<Nullable<string>>;
  email?: Resolvable<Nullable<string>>;
  address1?: Resolvable<Nullable<string>>;
  address2?: Resolvable<Nullable<string>>;
  areaid?: Resolvable<Nullable<string>>;
  gender?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
};

export type FoodWalletStatus = {
  status: Resolvable<number>;
  account: Resolvable<Nullable<FoodWalletAccount>>;
};

export type FoodWalletAccount = {
  id: Resolvable<string | number>;
  motherReferenceNumber: Resolvable<Nullable<string>>;
};

export type FoodReseller = {
  referralCode: Resolvable<Nullable<string>>;
  franchiseeCode: Resolvable<Nullable<string>>;
  franchiseeAccountType: Resolvable<Nullable<string>>;
};

export type FoodNotification = {
  id: Resolvable<string | number>;
  branchId?: Resolvable<Nullable<number>>;
  shopId?: Resolvable<Nullable<number>>;
  userId: Resolvable<string | number>;
  declinedBy?: Resolvable<Nullable<number>>;
  orderStatus?: Resolvable<Nullable<string>>;
  orderIsfor?: Resolvable<Nullable<number>>;
  referenceNum?: Resolvable<Nullable<string>>;
  status?: Resolvable<Nullable<number>>;
  shopname?: Resolvable<Nullable<string>>;
  refundTotal?: Resolvable<Nullable<number>>;
};

export type Sent = {
  success: Resolvable<boolean>;
  message: Resolvable<string>;
};

export type FoodGlobalSetting = {
  id: Resolvable<string | number>;
  description: Resolvable<Nullable<string>>;
  settingKey: Resolvable<string>;
  keyValue: Resolvable<string>;
  unit: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
};

export type UserZarvikWalletData = {
  enterpriseToken: Resolvable<Nullable<string>>;
  accountToken: Resolvable<Nullable<string>>;
  zarvikWalletAccountId: Resolvable<Nullable<string | number>>;
  kycStatus: Resolvable<Nullable<number>>;
};

export type AccountInput = {
  firstname?: string;
  lastname?: string;
  zarvikid: string;
  contactnumber: string;
  email?: string;
  address?: string;
  birthday?: string;
  gender?: string;
  postal_code?: string;
  region_id?: string;
  province_id?: string;
  city_id?: string;
  brgy_id?: string;
};

export type GetAccountInput = {
  zarvikUserId: string;
};

export type KycAccount = {
  referenceNumber: string;
};

export type UserNotificationInput = {
  userId?: string;
};

export type ContactUsInput = {
  sendToEmail: string;
  name: string;
  email?: string;
  message: string;
};

export type GetGlobalSettingInput = {
  settingKey?: string;
};

export type GetUserZarvikWalletDataInput = {
  userId?: string;
};

export type PatchLinkZarwaAccountInput = {
  zarvikWalletAccountId?: string;
};

export type FoodCategory = {
  id: Resolvable<string | number>;
  categoryName: Resolvable<string>;
  categoryCode: Resolvable<string>;
  filename: Resolvable<Nullable<string>>;
};

export type FoodShop = {
  id: Resolvable<string | number>;
  address: Resolvable<string>;
  shopname: Resolvable<string>;
  shopRegion: Resolvable<Nullable<string>>;
  shopCity: Resolvable<Nullable<string>>;
  banner: Resolvable<Nullable<string>>;
  logo: Resolvable<Nullable<string>>;
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
  ratings: Resolvable<Nullable<string>>;
  estimatedDistance: Resolvable<Nullable<string>>;
  estimatedDeliveryTime: Resolvable<Nullable<number>>;
  isOpen: Resolvable<Nullable<number>>;
  allowPickup: Resolvable<boolean>;
  email: Resolvable<Nullable<string>>;
  mobile: Resolvable<Nullable<string>>;
  promoName: Resolvable<Nullable<string>>;
  shopVoucher: Resolvable<Nullable<Array<FoodShopVoucher>>>;
  promos: Resolvable<Nullable<Array<FoodShippingPromo>>>;
  promoByAdmin: Resolvable<Nullable<Array<FoodShippingPromo>>>;
  promoByMerchant: Resolvable<Nullable<Array<FoodShippingPromo>>>;
  promotionVouchers: Resolvable<Nullable<Array<FoodShopPromotion>>>;
  hasOpen: Resolvable<boolean>;
  hasProduct: Resolvable<boolean>;
  operatingHours: Resolvable<Nullable<FoodOperatingHours>>;
  nextOperatingHrs: Resolvable<Nullable<FoodOperatingHours>>;
  dayLapsed: Resolvable<Nullable<number>>;
  orderOnOff: Resolvable<Nullable<number>>;
  customerReqOpt: Resolvable<Nullable<number>>;
};

export type FoodOperatingHours = {
  id: Resolvable<string | number>;
  shopId: Resolvable<string | number>;
  fromTime: Resolvable<string>;
  toTime: Resolvable<string>;
  day: Resolvable<number>;
  status: Resolvable<number>;
  dayStatus: Resolvable<number>;
};

export type FoodShopVoucher = {
  voucherName: Resolvable<string>;
  voucherCode: Resolvable<string>;
  validUntil: Resolvable<string>;
};

export type FoodShippingPromo = {
  id: Resolvable<string | number>;
  shippingDiscountName: Resolvable<string>;
  shippingDiscountCode?: Resolvable<Nullable<string>>;
  shopIds?: Resolvable<Nullable<string>>;
  noOfStocks?: Resolvable<Nullable<number>>;
};

export type FoodShopPromotion = {
  id: Resolvable<string | number>;
  regionCodes?: Resolvable<Nullable<string>>;
  voucherCode?: Resolvable<Nullable<string>>;
  voucherName: Resolvable<string>;
};

export type FoodPromoSection = {
  voucherName: Resolvable<Nullable<string>>;
  name: Resolvable<Nullable<string>>;
  shopsWithPromo: Resolvable<Array<FoodShop>>;
};

export type FoodShopBanner = {
  id: Resolvable<string | number>;
  filename: Resolvable<string>;
  status: Resolvable<number>;
};

export type ShopStatus = {
  shopname: Resolvable<string>;
  status: Resolvable<Nullable<string>>;
};

export type ShopValidations = {
  allowPickup: Resolvable<boolean>;
  isOpen: Resolvable<number>;
};

export type RatingState = {
  status: Resolvable<number>;
};

export type GetCategoriesByLimitInput = {
  page: number;
  limit: number;
  filterSearch?: number;
};

export type CategoryInput = {
  name?: string;
};

export type GetCategoriesByProductInput = {
  productId?: string;
};

export type PostCategorySearchCounterInput = {
  categoryId?: string;
};

export type ShopInput = {
  page: number;
  limit: number;
  radius: number;
  userLongitude?: number;
  userLatitude?: number;
  tabId: number;
  version?: number;
};

export type ShopPromosInput = {
  radius: number;
  userLongitude?: number;
  userLatitude?: number;
};

export type GetShopDetailsInput = {
  shopId: any;
  userLongitude?: number;
  userLatitude?: number;
};

export type GetShopStatusInput = {
  shopId: any;
};

export type CheckShopValidationsInput = {
  shopId: string;
};

export type FoodInput = {
  foodName: string;
  userLongitude?: number;
  userLatitude?: number;
};

export type ShopCategoryInput = {
  userLongitude?: number;
  userLatitude?: number;
  page: number;
  category: ChosenCategory;
};

export type ChosenCategory = {
  id: string;
  categoryName: string;
};

export type ShopRatingInput = {
  shopid: number;
  branchid: number;
  name?: string;
  email?: string;
  rating: number;
  reference_num: string;
};

export type CheckIfShopWasRatedInput = {
  referenceNum: string;
};

export type FoodProductCategory = {
  id: Resolvable<string | number>;
  categoryName: Resolvable<string>;
  key: Resolvable<string>;
  title: Resolvable<string>;
};

export type FoodProduct = {
  Id: Resolvable<string | number>;
  contSellingIsset: Resolvable<number>;
  itemid: Resolvable<Nullable<string>>;
  catId: Resolvable<Nullable<string | number>>;
  itemname: Resolvable<string>;
  summary: Resolvable<Nullable<string>>;
  basePrice: Resolvable<number>;
  price: Resolvable<number>;
  stocks: Resolvable<number>;
  maxQty: Resolvable<number>;
  maxQtyIsset: Resolvable<number>;
  enabled: Resolvable<number>;
  otherinfo: Resolvable<Nullable<string>>;
  tags: Resolvable<Nullable<string>>;
  filename: Resolvable<Nullable<string>>;
  sysShop: Resolvable<number>;
  productImages: Resolvable<Array<FoodProductImage>>;
  resellerDiscount: Resolvable<Nullable<FoodResellerDiscount>>;
  options: Resolvable<Array<FoodProductOption>>;
  variants: Resolvable<Array<FoodProductVariant>>;
  promotionVouchers: Resolvable<Nullable<Array<FoodProductVoucher>>>;
  promoVoucher: Resolvable<Nullable<FoodProductVoucher>>;
  productVouchers: Resolvable<Nullable<Array<FoodProductVoucher>>>;
  orderOnOff: Resolvable<Nullable<number>>;
};

export type FoodProductImage = {
  filename: Resolvable<string>;
};

export type FoodResellerDiscount = {
  discRatetype: Resolvable<string>;
  referralDiscount: Resolvable<number>;
  referralShopRate: Resolvable<number>;
};

export type FoodProductOption = {
  id: Resolvable<number>;
  optionName: Resolvable<string>;
  isRequired: Resolvable<boolean>;
  noOfSelection: Resolvable<number>;
  status: Resolvable<number>;
  optionLogs: Resolvable<Array<FoodOptionChoice>>;
};

export type FoodOptionChoice = {
  id: Resolvable<number>;
  optionName: Resolvable<string>;
  optionPrice: Resolvable<number>;
  status: Resolvable<number>;
  optionDetailsId: Resolvable<number>;
};

export type FoodProductVariant = {
  Id: Resolvable<string | number>;
  itemid: Resolvable<Nullable<string>>;
  catId: Resolvable<Nullable<string | number>>;
  contSellingIsset: Resolvable<number>;
  itemname: Resolvable<string>;
  price: Resolvable<number>;
  stocks: Resolvable<number>;
  maxQty: Resolvable<number>;
  enabled: Resolvable<number>;
  otherinfo: Resolvable<Nullable<string>>;
  tags: Resolvable<Nullable<string>>;
  summary: Resolvable<Nullable<string>>;
  filename: Resolvable<Nullable<string>>;
  sysShop: Resolvable<number>;
  maxQtyIsset: Resolvable<number>;
};

export type FoodProductVoucher = {
  id: Resolvable<string | number>;
  voucherCode: Resolvable<Nullable<string>>;
  voucherName: Resolvable<Nullable<string>>;
  vname: Resolvable<string>;
};

export type GetProductCategoriesInput = {
  id: any;
};

export type GetProductByShopCategoryInput = {
  id: any;
  catId?: string;
  page: number;
};

export type GetSearchProductByShopInput = {
  id: any;
  key: string;
};

export type GetProductDetailsInput = {
  product_id: string;
};

export type GetProductsByShopInput = {
  id?: any;
};

export type TemporaryCart = {
  srpTotalAmount: Resolvable<number>;
  revuzuShopServiceFee: Resolvable<Nullable<number>>;
  revuzuShopResellerDiscount: Resolvable<Nullable<number>>;
  revuzuShopDetails: Resolvable<Nullable<RevuzuShopDetails>>;
  totalAmount: Resolvable<number>;
  addonsTotalAmount: Resolvable<number>;
  totalAmountWithAddons: Resolvable<number>;
  items: Resolvable<Array<TemporaryCartItem>>;
};

export type RevuzuShopDetails = {
  isShopRevuzuMerchant: Resolvable<boolean>;
  shopServiceFeeType?: Resolvable<Nullable<string>>;
  shopServiceFeeValue?: Resolvable<Nullable<number>>;
  shopRudidirServiceFeeComm?: Resolvable<Nullable<number>>;
};

export type TemporaryCartItem = {
  id: Resolvable<number>;
  shopid: Resolvable<number>;
  branchid: Resolvable<number>;
  companyId: Resolvable<number>;
  productid: Resolvable<string | number>;
  quantity: Resolvable<number>;
  basePrice: Resolvable<number>;
  totalAmount: Resolvable<number>;
  addonsTotalAmount: Resolvable<number>;
  productName: Resolvable<string>;
  productLogo?: Resolvable<Nullable<string>>;
  notes?: Resolvable<Nullable<string>>;
  maxQty: Resolvable<number>;
  maxQtyIsset: Resolvable<number>;
  shopAddress: Resolvable<string>;
  shopLatitude: Resolvable<number>;
  shopLongitude: Resolvable<number>;
  shopCity: Resolvable<string>;
  shopRegion: Resolvable<string>;
  parentProductId?: Resolvable<Nullable<string | number>>;
  parentProductName?: Resolvable<Nullable<string>>;
  resellerDiscount?: Resolvable<Nullable<number>>;
  shopName: Resolvable<string>;
  orderInstructions?: Resolvable<Nullable<string>>;
  isDisabled: Resolvable<boolean>;
  addonsDetails: Resolvable<Array<CartAddon>>;
};

export type CartAddon = {
  id: Resolvable<number>;
  optionName: Resolvable<string>;
  optionPrice: Resolvable<number>;
  status: Resolvable<number>;
  optionDetailsId: Resolvable<number>;
  optionDetailsName: Resolvable<string>;
};

export type CartCheck = {
  shopid: Resolvable<number>;
};

export type GetAllTemporaryCartInput = {
  userId?: string;
};

export type GetTemporaryCartInput = {
  shopId: number;
  userId?: string;
};

export type CheckHasTemporaryCartInput = {
  userId?: string;
};

export type PostTemporaryCartInput = {
  userid: string;
  shopid: number;
  branchid: number;
  productid: string;
  quantity: number;
  addons: Array<number>;
  notes?: string;
  order_instructions?: string;
};

export type PatchTemporaryCartItemInput = {
  userid: string;
  shopid: number;
  branchid: number;
  productid: string;
  quantity: number;
  addons: Array<number>;
  notes?: string;
  order_instructions?: string;
  updateid: number;
};

export type DeleteTemporaryCartItemInput = {
  deleteid: number;
};

export type DeleteShopTemporaryCartInput = {
  userid: string;
  shopid: number;
  branchid: number;
};

export type ShippingFee = {
  success: Resolvable<boolean>;
  price: Resolvable<number>;
  hash: Resolvable<string>;
  hash_price: Resolvable<string>;
};

export type AutoShipping = {
  success: Resolvable<boolean>;
  message?: Resolvable<Nullable<string>>;
  type?: Resolvable<Nullable<string>>;
  voucher?: Resolvable<Nullable<FoodVoucher>>;
  promotion?: Resolvable<Nullable<FoodVoucher>>;
};

export type VoucherAnswer = {
  success: Resolvable<boolean>;
  message?: Resolvable<Nullable<string>>;
  type?: Resolvable<Nullable<string>>;
  voucher?: Resolvable<Nullable<FoodVoucher>>;
};

export type PaymentValidation = {
  success: Resolvable<boolean>;
  message?: Resolvable<Nullable<string>>;
  type?: Resolvable<Nullable<string>>;
  voucher?: Resolvable<Nullable<Array<FoodVoucher>>>;
};

export type FoodVoucher = {
  id: Resolvable<string | number>;
  key?: Resolvable<Nullable<string>>;
  shopid?: Resolvable<Nullable<number>>;
  amount: Resolvable<number>;
  minimum?: Resolvable<Nullable<number>>;
  minimum_price?: Resolvable<Nullable<number>>;
  sf_discount?: Resolvable<Nullable<number>>;
  valid?: Resolvable<Nullable<number>>;
  valid_from?: Resolvable<Nullable<string>>;
  valid_until?: Resolvable<Nullable<string>>;
  vcode?: Resolvable<Nullable<string>>;
  vname: Resolvable<string>;
  is_percentage?: Resolvable<Nullable<number>>;
  is_subsidize?: Resolvable<Nullable<number>>;
  on_top?: Resolvable<Nullable<number>>;
  handle_shipping_promo?: Resolvable<Nullable<number>>;
  code_required?: Resolvable<Nullable<number>>;
  limit_perCustomer?: Resolvable<Nullable<number>>;
  payment_method?: Resolvable<Nullable<string>>;
  percentage_subsidize?: Resolvable<Nullable<number>>;
  company_id?: Resolvable<Nullable<string>>;
  region?: Resolvable<Nullable<string>>;
  requirement?: Resolvable<Nullable<string>>;
  set_end_date?: Resolvable<Nullable<number>>;
  no_of_stocks?: Resolvable<Nullable<number>>;
  voucher_id?: Resolvable<Nullable<string>>;
  voucher_type?: Resolvable<Nullable<string>>;
  voucher_code?: Resolvable<Nullable<string>>;
  voucher_name?: Resolvable<Nullable<string>>;
  voucher_category?: Resolvable<Nullable<string>>;
  vcode_isset?: Resolvable<Nullable<number>>;
  reimburse_amount?: Resolvable<Nullable<number>>;
  service_fee_discount?: Resolvable<Nullable<number>>;
  discounted_totalamount?: Resolvable<Nullable<number>>;
  discount_totalamount?: Resolvable<Nullable<number>>;
  discount_type?: Resolvable<Nullable<string>>;
  discount_amount?: Resolvable<Nullable<number>>;
  discount_cap?: Resolvable<Nullable<number>>;
  minimum_purchase?: Resolvable<Nullable<number>>;
  shouldered_by?: Resolvable<Nullable<string>>;
  start_date?: Resolvable<Nullable<string>>;
  end_date?: Resolvable<Nullable<string>>;
  product_id?: Resolvable<Nullable<string>>;
  regions?: Resolvable<Nullable<string>>;
  type: Resolvable<string>;
  items?: Resolvable<Nullable<Array<FoodVoucherItem>>>;
};

export type FoodVoucherItem = {
  product_id: Resolvable<string | number>;
  amount?: Resolvable<Nullable<number>>;
  total_amount?: Resolvable<Nullable<number>>;
  srp_amount?: Resolvable<Nullable<number>>;
  srp_totalamount?: Resolvable<Nullable<number>>;
  quantity?: Resolvable<Nullable<number>>;
  discounted_amount?: Resolvable<Nullable<number>>;
  discounted_totalamount?: Resolvable<Nullable<number>>;
  discount_amount?: Resolvable<Nullable<number>>;
  discount_totalamount?: Resolvable<Nullable<number>>;
  on_top?: Resolvable<Nullable<number>>;
  service_fee?: Resolvable<Nullable<number>>;
  rudidir_comm?: Resolvable<Nullable<number>>;
  single_servicefee_discount?: Resolvable<Nullable<number>>;
  item_servicefee_discount?: Resolvable<Nullable<number>>;
};

export type FoodVoucherInput = {
  id: string;
  key?: string;
  shopid?: number;
  amount: number;
  minimum?: number;
  minimum_price?: number;
  sf_discount?: number;
  valid?: number;
  valid_from?: string;
  valid_until?: string;
  vcode?: string;
  vname: string;
  is_percentage?: number;
  is_subsidize?: number;
  on_top?: number;
  handle_shipping_promo?: number;
  code_required?: number;
  limit_perCustomer?: number;
  payment_method?: string;
  percentage_subsidize?: number;
  company_id?: string;
  region?: string;
  requirement?: string;
  set_end_date?: number;
  no_of_stocks?: number;
  voucher_id?: string;
  voucher_type?: string;
  voucher_code?: string;
  voucher_name?: string;
  voucher_category?: string;
  vcode_isset?: number;
  reimburse_amount?: number;
  service_fee_discount?: number;
  discounted_totalamount?: number;
  discount_totalamount?: number;
  discount_type?: string;
  discount_amount?: number;
  discount_cap?: number;
  minimum_purchase?: number;
  shouldered_by?: string;
  start_date?: string;
  end_date?: string;
  product_id?: string;
  regions?: string;
  type: string;
  items?: Array<FoodVoucherItemInput>;
  shop_id?: string;
};

export type FoodVoucherItemInput = {
  product_id: string;
  amount?: number;
  total_amount?: number;
  srp_amount?: number;
  srp_totalamount?: number;
  quantity?: number;
  discounted_amount?: number;
  discounted_totalamount?: number;
  discount_amount?: number;
  discount_totalamount?: number;
  on_top?: number;
  service_fee?: number;
  rudidir_comm?: number;
  single_servicefee_discount?: number;
  item_servicefee_discount?: number;
};

export type AmountComputationRow = {
  product_id: string;
  amount: number;
  srp_amount: number;
  srp_totalamount: number;
  total_amount: number;
  quantity: number;
};

export type GetShippingFeeInput = {
  shopid: number;
  date_today: string;
  origin_lat?: number;
  origin_lng?: number;
  des_lat: number;
  des_lng: number;
};

export type ShippingInput = {
  region: string;
  email?: string;
  subtotal: Array<ShopSubtotal>;
  cartItems: Array<ShopShippingFee>;
  brandId: number;
  paymentMethod: string;
  orders: Array<AmountComputationRow>;
};

export type ShopSubtotal = {
  shopid: number;
  subtotal: number;
};

export type ShopShippingFee = {
  shopid: number;
  shippingfee: number;
};

export type VoucherInput = {
  userId: number;
  brandId: number;
  shopid: number;
  code: string;
  region: string;
  subtotal: number;
  paymentMethod: string;
  promoCount: number;
  orders: Array<AmountComputationRow>;
};

export type PaymentValidationInput = {
  paymentMethod: string;
  shippingvouchers: Array<FoodVoucherInput>;
  vouchers: Array<FoodVoucherInput>;
};

export type Reservation = {
  success: Resolvable<number>;
  message?: Resolvable<Nullable<string>>;
  data?: Resolvable<Nullable<ReservationData>>;
  hash_amount?: Resolvable<Nullable<string>>;
  orderRefNum?: Resolvable<Nullable<string>>;
};

export type ReservationData = {
  message?: Resolvable<Nullable<string>>;
  requestTakeMoneyId: Resolvable<string | number>;
  validator: Resolvable<string>;
};

export type PinAnswer = {
  success: Resolvable<number>;
  message?: Resolvable<Nullable<string>>;
};

export type PlacedOrder = {
  status: Resolvable<string>;
  message?: Resolvable<Nullable<string>>;
  referenceNum?: Resolvable<Nullable<string>>;
};

export type FoodTransaction = {
  id: Resolvable<string | number>;
  sysShop: Resolvable<number>;
  referenceNum: Resolvable<string>;
  merchantId?: Resolvable<Nullable<string>>;
  payvornaRef?: Resolvable<Nullable<string>>;
  userId: Resolvable<string | number>;
  name?: Resolvable<Nullable<string>>;
  conno?: Resolvable<Nullable<string>>;
  email?: Resolvable<Nullable<string>>;
  address?: Resolvable<Nullable<string>>;
  landmark?: Resolvable<Nullable<string>>;
  notes?: Resolvable<Nullable<string>>;
  orderStatus: Resolvable<string>;
  dateDeclined: Resolvable<string>;
  dateFulfilled: Resolvable<string>;
  dateOrdered: Resolvable<string>;
  dateAssigned: Resolvable<string>;
  dateOrderProcessed: Resolvable<string>;
  dateReadyPickup: Resolvable<string>;
  dateBookingConfirmed: Resolvable<string>;
  dateReturntosender: Resolvable<string>;
  dateRedeliver: Resolvable<string>;
  dateShipped: Resolvable<string>;
  dateReceived: Resolvable<string>;
  dateCancelled: Resolvable<string>;
  dateCancelledDeclined: Resolvable<string>;
  actualAmount?: Resolvable<Nullable<number>>;
  actualTotalamount?: Resolvable<Nullable<number>>;
  totalAmount: Resolvable<number>;
  deliveryAmount: Resolvable<number>;
  deliveryFee?: Resolvable<Nullable<number>>;
  originalShippingFee: Resolvable<number>;
  paymentMethod: Resolvable<string>;
  tDeliveryId?: Resolvable<Nullable<string | number>>;
  tShareLink?: Resolvable<Nullable<string>>;
  isconfirmed?: Resolvable<Nullable<boolean>>;
  deliveryImgurl?: Resolvable<Nullable<string>>;
  deliveryImgurl2?: Resolvable<Nullable<string>>;
  orderIsfor: Resolvable<number>;
  isdeclined: Resolvable<boolean>;
  latitude?: Resolvable<Nullable<number>>;
  longitude?: Resolvable<Nullable<number>>;
  declinedNote?: Resolvable<Nullable<string>>;
  srpTotalamount: Resolvable<number>;
  promoDiscounts?: Resolvable<Nullable<number>>;
  srpTotal?: Resolvable<Nullable<number>>;
  resellerDiscountTotal?: Resolvable<Nullable<number>>;
  refundTotal?: Resolvable<Nullable<number>>;
  shopDetails: Resolvable<OrderShop>;
  orderDetails: Resolvable<Array<FoodOrderDetail>>;
  promoDetails?: Resolvable<Nullable<OrderPromo>>;
  deliveryLogs?: Resolvable<Nullable<Array<DeliveryLog>>>;
  rebooked?: Resolvable<Nullable<boolean>>;
  estimatedDistance?: Resolvable<Nullable<string>>;
  serviceType: Resolvable<string>;
  totalServiceFee?: Resolvable<Nullable<number>>;
  revuzuShopResellerDiscount?: Resolvable<Nullable<number>>;
  declinedBy?: Resolvable<Nullable<number>>;
  voucherDiscounts?: Resolvable<Nullable<Array<FoodVoucherDiscountLine>>>;
};

export type OrderShop = {
  id: Resolvable<string | number>;
  shopname: Resolvable<string>;
  address: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
};

export type FoodOrderDetail = {
  id: Resolvable<string | number>;
  basePrice: Resolvable<number>;
  orderId?: Resolvable<Nullable<string | number>>;
  productId: Resolvable<string | number>;
  quantity: Resolvable<number>;
  srpAmount?: Resolvable<Nullable<number>>;
  srpTotalamount?: Resolvable<Nullable<number>>;
  amount: Resolvable<number>;
  totalAmount: Resolvable<number>;
  refcomTotalamount?: Resolvable<Nullable<number>>;
  refcomRate?: Resolvable<Nullable<number>>;
  orderType?: Resolvable<Nullable<number>>;
  addons?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  exrateNToPhp?: Resolvable<Nullable<number>>;
  exratePhpToN?: Resolvable<Nullable<number>>;
  currency?: Resolvable<Nullable<string>>;
  curcode?: Resolvable<Nullable<string>>;
  notes?: Resolvable<Nullable<string>>;
  totalAmountWithAddons: Resolvable<number>;
  resellerDiscount?: Resolvable<Nullable<number>>;
  resellerRate?: Resolvable<Nullable<number>>;
  isModified?: Resolvable<Nullable<boolean>>;
  productDetails: Resolvable<OrderedProduct>;
};

export type OrderedProduct = {
  Id: Resolvable<string | number>;
  itemname: Resolvable<string>;
  filename: Resolvable<Nullable<string>>;
  parentProductId: Resolvable<Nullable<string | number>>;
  parentProductName: Resolvable<Nullable<string>>;
};

export type OrderPromo = {
  id: Resolvable<string | number>;
  shopId?: Resolvable<Nullable<number>>;
  shippingDiscountName?: Resolvable<Nullable<string>>;
  shippingDiscountCode?: Resolvable<Nullable<string>>;
  email?: Resolvable<Nullable<string>>;
  orderRefnum?: Resolvable<Nullable<string>>;
  payvornaRef?: Resolvable<Nullable<string>>;
  isPercentage?: Resolvable<Nullable<number>>;
  amount: Resolvable<number>;
  orderDate?: Resolvable<Nullable<string>>;
  paymentDate?: Resolvable<Nullable<string>>;
  status?: Resolvable<Nullable<number>>;
  validUntil?: Resolvable<Nullable<string>>;
};

export type FoodVoucherDiscountLine = {
  id: Resolvable<string | number>;
  referenceNum?: Resolvable<Nullable<string>>;
  voucherId?: Resolvable<Nullable<string | number>>;
  voucherCode?: Resolvable<Nullable<string>>;
  voucherName?: Resolvable<Nullable<string>>;
  userId?: Resolvable<Nullable<string | number>>;
  shopId?: Resolvable<Nullable<number>>;
  productId?: Resolvable<Nullable<string | number>>;
  region?: Resolvable<Nullable<string>>;
  discountType?: Resolvable<Nullable<string>>;
  discountAmount: Resolvable<number>;
  shoulderedBy?: Resolvable<Nullable<string>>;
  paymentMethod?: Resolvable<Nullable<string>>;
  status?: Resolvable<Nullable<number>>;
  discountServiceFee?: Resolvable<Nullable<number>>;
};

export type DeliveryLog = {
  status: Resolvable<number>;
  createdAt: Resolvable<Nullable<string>>;
};

export type FoodDeliveryDetails = {
  deliveryId: Resolvable<string | number>;
  distance: Resolvable<Nullable<number>>;
  duration: Resolvable<Nullable<number>>;
  driver: Resolvable<Nullable<FoodDriver>>;
  deliveryLogs: Resolvable<Nullable<Array<DeliveryLog>>>;
};

export type FoodDriver = {
  averageRating: Resolvable<Nullable<number>>;
  lastLatitude: Resolvable<Nullable<number>>;
  lastLongitude: Resolvable<Nullable<number>>;
  user: Resolvable<DriverUser>;
  vehicle: Resolvable<Nullable<DriverVehicle>>;
};

export type DriverUser = {
  username: Resolvable<string>;
  person: Resolvable<DriverPerson>;
};

export type DriverPerson = {
  firstName?: Resolvable<Nullable<string>>;
  middleName?: Resolvable<Nullable<string>>;
  lastName?: Resolvable<Nullable<string>>;
  avatar?: Resolvable<Nullable<string>>;
  avatarThumbnail?: Resolvable<Nullable<string>>;
};

export type DriverVehicle = {
  plateNumber: Resolvable<Nullable<string>>;
  brand: Resolvable<Nullable<VehicleBrand>>;
  model: Resolvable<Nullable<VehicleModel>>;
};

export type VehicleBrand = {
  brand: Resolvable<Nullable<string>>;
};

export type VehicleModel = {
  model: Resolvable<Nullable<string>>;
};

export type FoodRider = {
  id: Resolvable<string | number>;
  appSalesOrderId: Resolvable<Nullable<string | number>>;
  riderName: Resolvable<Nullable<string>>;
  riderConno: Resolvable<Nullable<string>>;
  riderPlatenum: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
};

export type PostRequestTakeMoneyInput = {
  currency: string;
  amount: number;
  zarvikuser_id: string;
  payment_method: string;
  name: string;
  notes?: string;
};

export type VerifyPinInput = {
  request_money_id: string;
  pin: string;
  pin_type: string;
};

export type CheckOutOrderInput = {
  pin?: string;
  request_id?: string;
  pin_type?: string;
  reference_num?: string;
  hash_amount?: string;
  shopid: number;
  company_id: string;
  name?: string;
  contactnumber?: string;
  landmark?: string;
  email?: string;
  address?: string;
  latitude?: number;
  longitude?: number;
  user_id: number;
  regCode?: string;
  provCode?: string;
  citymunCode?: string;
  shippingvouchers?: Array<FoodVoucherInput>;
  vouchers?: Array<FoodVoucherInput>;
  reseller_account_type?: string;
  reseller_code?: string;
  referral_code?: string;
  discounted_totalamount?: number;
  service_type?: string;
  service_fee?: number;
  total_amount: number;
  srp_totalamount?: number;
  notes?: string;
  order_isfor: number;
  order_type: number;
  payment_method: string;
  order_logs: Array<FoodOrderLog>;
};

export type FoodOrderLog = {
  sys_shop: number;
  branchid: number;
  delivery_amount: number;
  hash?: string;
  hash_delivery_amount?: string;
  original_shipping_fee: number;
  handle_shipping_promo: number;
  daystoship: number;
  daystoship_to: number;
  items: Array<OrderLogItem>;
};

export type OrderLogItem = {
  sys_shop: number;
  product_id: string;
  amount: number;
  srp_amount: number;
  srp_totalamount: number;
  total_amount: number;
  quantity: number;
  order_type: number;
  notes?: string;
  addons: Array<OrderLogAddon>;
};

export type OrderLogAddon = {
  addon_id: number;
  addon_name: string;
  addon_price: number;
  option_name: string;
};

export type GetTransactionInput = {
  userId: string;
  orderStatus: string;
  page: number;
  limit: number;
};

export type GetTransactionByRefNumInput = {
  referenceNum: string;
};

export type DeliveryDetailsInput = {
  deliveryId: string;
};

export type CancelOrderInput = {
  reference_num: string;
  reason: string;
};

export type GetRiderInput = {
  id?: string;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getAccount?: (args: { input: GetAccountInput }, context: RequestContext) => Resolvable<Nullable<FoodAccount>>;
  getKycStatus?: (args: { input: KycAccount }, context: RequestContext) => Resolvable<Nullable<FoodWalletStatus>>;
  getConsumer?: (args: {}, context: RequestContext) => Resolvable<Nullable<FoodReseller>>;
  getZarvikFoodNotifications?: (args: { input: UserNotificationInput }, context: RequestContext) => Resolvable<Array<FoodNotification>>;
  postContactUs?: (args: { input: ContactUsInput }, context: RequestContext) => Resolvable<Sent>;
  getGlobalSetting?: (args: { input: GetGlobalSettingInput }, context: RequestContext) => Resolvable<Nullable<FoodGlobalSetting>>;
  getGlobalSettings?: (args: {}, context: RequestContext) => Resolvable<Array<FoodGlobalSetting>>;
  getUserZarvikWalletData?: (args: { input: GetUserZarvikWalletDataInput }, context: RequestContext) => Resolvable<Nullable<UserZarvikWalletData>>;
  getCategoriesByLimit?: (args: { input: GetCategoriesByLimitInput }, context: RequestContext) => Resolvable<Array<FoodCategory>>;
  getCategories?: (args: { input: CategoryInput }, context: RequestContext) => Resolvable<Array<FoodCategory>>;
  getCategoriesByProduct?: (args: { input: GetCategoriesByProductInput }, context: RequestContext) => Resolvable<Array<FoodCategory>>;
  postCategorySearchCounter?: (args: { input: PostCategorySearchCounterInput }, context: RequestContext) => Resolvable<Outcome>;
  getShops?: (args: { input: ShopInput }, context: RequestContext) => Resolvable<Array<FoodShop>>;
  getPromoSections?: (args: { input: ShopPromosInput }, context: RequestContext) => Resolvable<Array<FoodPromoSection>>;
  getShopDetails?: (args: { input: GetShopDetailsInput }, context: RequestContext) => Resolvable<Nullable<FoodShop>>;
  getShopStatus?: (args: { input: GetShopStatusInput }, context: RequestContext) => Resolvable<Nullable<ShopStatus>>;
  checkShopValidations?: (args: { input: CheckShopValidationsInput }, context: RequestContext) => Resolvable<Nullable<ShopValidations>>;
  getSearchFood?: (args: { input: FoodInput }, context: RequestContext) => Resolvable<Array<FoodShop>>;
  getShopByCategory?: (args: { input: ShopCategoryInput }, context: RequestContext) => Resolvable<Array<FoodShop>>;
  getShopBanners?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<FoodShopBanner>>>;
  checkIfShopWasRated?: (args: { input: CheckIfShopWasRatedInput }, context: RequestContext) => Resolvable<RatingState>;
  getProductCategories?: (args: { input: GetProductCategoriesInput }, context: RequestContext) => Resolvable<Array<FoodProductCategory>>;
  getProductsByShopCategory?: (args: { input: GetProductByShopCategoryInput }, context: RequestContext) => Resolvable<Array<FoodProduct>>;
  getSearchProductsByShop?: (args: { input: GetSearchProductByShopInput }, context: RequestContext) => Resolvable<Array<FoodProduct>>;
  getProductDetails?: (args: { input: GetProductDetailsInput }, context: RequestContext) => Resolvable<Nullable<FoodProduct>>;
  getProductsByShop?: (args: { input: GetProductsByShopInput }, context: RequestContext) => Resolvable<Array<FoodProduct>>;
  getAllTemporaryCart?: (args: { input: GetAllTemporaryCartInput }, context: RequestContext) => Resolvable<Nullable<TemporaryCart>>;
  getTemporaryCart?: (args: { input: GetTemporaryCartInput }, context: RequestContext) => Resolvable<Nullable<TemporaryCart>>;
  checkHasTemporaryCart?: (args: { input: CheckHasTemporaryCartInput }, context: RequestContext) => Resolvable<Nullable<CartCheck>>;
  getShippingFee?: (args: { input: GetShippingFeeInput }, context: RequestContext) => Resolvable<ShippingFee>;
  getAutoShipping?: (args: { input: ShippingInput }, context: RequestContext) => Resolvable<AutoShipping>;
  getVoucherCode?: (args: { input: VoucherInput }, context: RequestContext) => Resolvable<VoucherAnswer>;
  getPaymentValidation?: (args: { input: PaymentValidationInput }, context: RequestContext) => Resolvable<PaymentValidation>;
  getTransactions?: (args: { input: GetTransactionInput }, context: RequestContext) => Resolvable<Array<FoodTransaction>>;
  getTransactionByRefNum?: (args: { input: GetTransactionByRefNumInput }, context: RequestContext) => Resolvable<Nullable<FoodTransaction>>;
  getDeliveryDetails?: (args: { input: DeliveryDetailsInput }, context: RequestContext) => Resolvable<Nullable<FoodDeliveryDetails>>;
  getRider?: (args: { input: GetRiderInput }, context: RequestContext) => Resolvable<Nullable<FoodRider>>;
  createAccount?: (args: { input: AccountInput }, context: RequestContext) => Resolvable<Outcome>;
  patchLinkZarwaAccount?: (args: { input: PatchLinkZarwaAccountInput }, context: RequestContext) => Resolvable<Outcome>;
  rateShop?: (args: { input: ShopRatingInput }, context: RequestContext) => Resolvable<Outcome>;
  postTemporaryCart?: (args: { input: PostTemporaryCartInput }, context: RequestContext) => Resolvable<Outcome>;
  patchTemporaryCartItem?: (args: { input: PatchTemporaryCartItemInput }, context: RequestContext) => Resolvable<Outcome>;
  deleteTemporaryCartItem?: (args: { input: DeleteTemporaryCartItemInput }, context: RequestContext) => Resolvable<Outcome>;
  deleteShopTemporaryCart?: (args: { input: DeleteShopTemporaryCartInput }, context: RequestContext) => Resolvable<Outcome>;
  postRequestTakeMoney?: (args: { input: PostRequestTakeMoneyInput }, context: RequestContext) => Resolvable<Reservation>;
  verifyPin?: (args: { input: VerifyPinInput }, context: RequestContext) => Resolvable<PinAnswer>;
  checkoutOrder?: (args: { input: CheckOutOrderInput }, context: RequestContext) => Resolvable<PlacedOrder>;
  cancelOrder?: (args: { input: CancelOrderInput }, context: RequestContext) => Resolvable<Outcome>;
};
