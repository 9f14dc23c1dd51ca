// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type GetCustomerAddressesInput = {
  userId: any;
};

export type GetAddressDetailsInput = {
  addressId: any;
};

export type GetDefaultCustomerAddressInput = {
  userId?: any;
};

export type getProvincesByRegionInput = {
  regCode: string;
};

export type getCitiesByProvincesInput = {
  provCode: string;
};

export type getCityInput = {
  citymunCode: string;
};

export type Address = {
  id: Resolvable<any>;
  address: Resolvable<Nullable<string>>;
  receiverName: Resolvable<Nullable<string>>;
  receiverContact: Resolvable<Nullable<string>>;
  regionId: Resolvable<Nullable<any>>;
  provinceId: Resolvable<Nullable<any>>;
  municipalityId: Resolvable<Nullable<any>>;
  brgyId: Resolvable<Nullable<any>>;
  landmark: Resolvable<Nullable<string>>;
  postalCode: Resolvable<Nullable<string>>;
  defaultAdd: Resolvable<Nullable<number>>;
  fullAddress: Resolvable<Nullable<string>>;
  latitude: Resolvable<Nullable<any>>;
  longitude: Resolvable<Nullable<any>>;
  shippingSummary: Resolvable<Nullable<ShippingSummary>>;
};

export type ShippingSummary = {
  id?: Resolvable<Nullable<any>>;
  rateName?: Resolvable<Nullable<string>>;
  rateAmount?: Resolvable<Nullable<any>>;
  fromDay?: Resolvable<Nullable<number>>;
  toDay?: Resolvable<Nullable<number>>;
  deliveryDate?: Resolvable<Nullable<string>>;
};

export type Region = {
  id: Resolvable<any>;
  psgcCode: Resolvable<Nullable<string>>;
  regDesc: Resolvable<string>;
  regCode: Resolvable<string>;
};

export type Provinces = {
  regDesc?: Resolvable<Nullable<string>>;
  regCode?: Resolvable<Nullable<string>>;
  data: Resolvable<Array<Province>>;
};

export type Province = {
  id: Resolvable<any>;
  psgcCode: Resolvable<Nullable<string>>;
  provDesc: Resolvable<string>;
  regCode: Resolvable<string>;
  provCode: Resolvable<string>;
};

export type Cities = {
  provDesc?: Resolvable<Nullable<string>>;
  provCode?: Resolvable<Nullable<string>>;
  data: Resolvable<Array<City>>;
};

export type City = {
  id: Resolvable<any>;
  psgcCode?: Resolvable<Nullable<string>>;
  citymunDesc: Resolvable<string>;
  citymunCode: Resolvable<string>;
  provDesc?: Resolvable<Nullable<string>>;
  provCode?: Resolvable<Nullable<string>>;
  regCode?: Resolvable<Nullable<string>>;
  regDesc?: Resolvable<Nullable<string>>;
  coordinates?: Resolvable<Nullable<Coordinates>>;
};

export type Coordinates = {
  lon: Resolvable<Nullable<any>>;
  lat: Resolvable<Nullable<any>>;
};

export type GetMyCartInput = {
  userId: any;
  refCom?: string;
};

export type GetVerifyAddToCartInput = {
  userId: any;
  productId: any;
  quantity: number;
  variant?: any;
};

export type CheckItemFromCartInput = {
  userId: any;
  productId: any;
};

export type GetVerifyCheckoutInput = {
  items?: any;
};

export type Cart = {
  count: Resolvable<number>;
  total: Resolvable<number>;
  raw: Resolvable<Array<CartRow>>;
  parsed: Resolvable<Array<CartGroup>>;
};

export type CartRow = {
  id: Resolvable<any>;
  shopid: Resolvable<any>;
  branchid: Resolvable<any>;
  userid: Resolvable<any>;
  quantity: Resolvable<number>;
  productid: Resolvable<any>;
  product: Resolvable<Product>;
};

export type CartGroup = {
  shop: Resolvable<Shop>;
  data: Resolvable<Array<CartRow>>;
};

export type CartVerdict = {
  productId?: Resolvable<Nullable<any>>;
  quantity?: Resolvable<Nullable<number>>;
  variant?: Resolvable<Nullable<string>>;
  code?: Resolvable<Nullable<string>>;
  status?: Resolvable<Nullable<number>>;
  message?: Resolvable<Nullable<string>>;
  price?: Resolvable<Nullable<any>>;
  compareAtPrice?: Resolvable<Nullable<any>>;
};

export type CheckoutVerdict = {
  isValid: Resolvable<Nullable<number>>;
  validItems: Resolvable<Nullable<any>>;
  invalidItems: Resolvable<Nullable<any>>;
};

export type GetProductsInput = {
  offset?: number;
  limit?: number;
  refCom?: string;
};

export type GetProductByCategoryInput = {
  category?: any;
  offset?: number;
  limit?: number;
  refCom?: string;
};

export type GetProductDetailsInput = {
  id: any;
  refCom?: string;
};

export type GetShareProductInput = {
  productId: any;
};

export type SearchProductInput = {
  search?: string;
  origin?: string;
  category?: any;
  offset?: number;
  limit?: number;
  refCom?: string;
};

export type GetShopDetailsInput = {
  id: any;
  refCom?: string;
};

export type SearchShopProductInput = {
  shopId: any;
  search?: string;
  offset?: number;
  limit?: number;
  refCom?: string;
};

export type Category = {
  parentImg: Resolvable<Nullable<string>>;
  parentIcon: Resolvable<Nullable<string>>;
  parentCategoryName: Resolvable<string>;
  image: Resolvable<Nullable<string>>;
  subCategories: Resolvable<Array<Nullable<SubCategory>>>;
};

export type SubCategory = {
  id: Resolvable<any>;
  categoryName: Resolvable<string>;
};

export type Product = {
  Id: Resolvable<any>;
  sysShop: Resolvable<any>;
  catId: Resolvable<Nullable<any>>;
  itemname: Resolvable<string>;
  name: Resolvable<Nullable<string>>;
  variant: Resolvable<Nullable<string>>;
  variation: Resolvable<Nullable<string>>;
  otherinfo: Resolvable<Nullable<string>>;
  summary: Resolvable<Nullable<string>>;
  tags: Resolvable<Nullable<string>>;
  price: Resolvable<any>;
  compareAtPrice: Resolvable<Nullable<any>>;
  discountRate: Resolvable<Nullable<string>>;
  refComDiscountRate: Resolvable<Nullable<string>>;
  refCom: Resolvable<Nullable<string>>;
  soldCount: Resolvable<Nullable<number>>;
  weeklySold: Resolvable<Nullable<number>>;
  noOfStocks: Resolvable<number>;
  contSellingIsset: Resolvable<number>;
  enabled: Resolvable<number>;
  promoIsset: Resolvable<Nullable<number>>;
  promotions: Resolvable<Nullable<Promotion>>;
  images: Resolvable<Nullable<Array<Picture>>>;
  img: Resolvable<Nullable<Picture>>;
  shop: Resolvable<Shop>;
  variations: Resolvable<Nullable<Array<Product>>>;
  variantSummary: Resolvable<Nullable<Array<VariantSummary>>>;
  relevantProducts: Resolvable<Nullable<Array<Product>>>;
};

export type VariantSummary = {
  variantType: Resolvable<Nullable<string>>;
  variantList: Resolvable<Nullable<string>>;
};

export type Promotion = {
  promoType: Resolvable<Nullable<number>>;
  promoPrice: Resolvable<Nullable<any>>;
  promoRate: Resolvable<Nullable<any>>;
  name: Resolvable<Nullable<string>>;
  lossPromo: Resolvable<Nullable<number>>;
  duration: Resolvable<Nullable<string>>;
};

export type ProductPromotion = {
  productId: Resolvable<any>;
  promoPrice: Resolvable<Nullable<any>>;
  startDate: Resolvable<Nullable<string>>;
  endDate: Resolvable<Nullable<string>>;
  product: Resolvable<Nullable<Product>>;
};

export type Shop = {
  id: Resolvable<any>;
  shopcode: Resolvable<Nullable<string>>;
  shopname: Resolvable<Nullable<string>>;
  address: Resolvable<Nullable<string>>;
  totalProducts: Resolvable<Nullable<number>>;
  profileImages: Resolvable<Nullable<ShopPictures>>;
  products: Resolvable<Nullable<Array<Product>>>;
};

export type ShopPictures = {
  logo: Resolvable<Nullable<string>>;
  banner: Resolvable<Nullable<string>>;
};

export type Advertisement = {
  Id: Resolvable<any>;
  price: Resolvable<Nullable<any>>;
  image: Resolvable<Nullable<string>>;
};

export type GetCheckoutDataInput = {
  userId: any;
  shops?: Array<CheckoutShopInput>;
  refCom?: string;
  addressId?: any;
};

export type CheckoutShopInput = {
  shopid: any;
  items: Array<CheckoutItemInput>;
};

export type CheckoutItemInput = {
  productid: any;
  quantity: number;
  promo_type?: number;
  order_type?: number;
};

export type CheckItemFromCheckoutInput = {
  productId: Array<any>;
  payload?: any;
};

export type GetHashDeliveryAmountInput = {
  items?: any;
};

export type PostCheckoutInput = {
  body?: any;
};

export type GetPaymentMethodInput = {
  limit?: number;
};

export type GetProcessingFeeInput = {
  paymentMethodId: any;
  amountToPay: number;
};

export type PatchInitiatePaymentInput = {
  paymentMethodId: any;
  referenceNumber: string;
  emailAddress?: string;
  payerName?: string;
  mobileNumber?: string;
  amountToPay: number;
};

export type ApplyVoucherInput = {
  vcode: string;
};

export type CheckoutData = {
  address?: Resolvable<Nullable<Address>>;
  vouchers?: Resolvable<Nullable<Array<Voucher>>>;
  paymentMethods?: Resolvable<Nullable<Array<PaymentMethod>>>;
  shippingRates?: Resolvable<Nullable<Array<ShippingRoute>>>;
  shippingRatePayload?: Resolvable<Nullable<any>>;
  cartrawdata?: Resolvable<Nullable<any>>;
  autoShippingPayload?: Resolvable<Nullable<any>>;
  promotionVoucherPayload?: Resolvable<Nullable<any>>;
  consumer?: Resolvable<Nullable<any>>;
};

export type Voucher = {
  id: Resolvable<any>;
  shopid: Resolvable<Nullable<any>>;
  vcode: Resolvable<Nullable<string>>;
  vamount: Resolvable<Nullable<any>>;
};

export type PaymentMethod = {
  id: Resolvable<any>;
  paycode: Resolvable<Nullable<string>>;
  description: Resolvable<Nullable<string>>;
};

export type ShippingRoute = {
  signature: Resolvable<Nullable<string>>;
  date_today: Resolvable<Nullable<string>>;
  shopid: Resolvable<Nullable<any>>;
  des_lat: Resolvable<Nullable<any>>;
  des_lng: Resolvable<Nullable<any>>;
  origin_lat: Resolvable<Nullable<any>>;
  origin_lng: Resolvable<Nullable<any>>;
};

export type CheckoutItems = {
  id?: Resolvable<Nullable<any>>;
  status?: Resolvable<Nullable<number>>;
  noOfStocks?: Resolvable<Nullable<number>>;
  contSellingIsset?: Resolvable<Nullable<number>>;
  validItems?: Resolvable<Nullable<Array<Nullable<any>>>>;
  invalidItems?: Resolvable<Nullable<Array<Nullable<any>>>>;
  payload?: Resolvable<Nullable<any>>;
};

export type HashedVouchers = {
  data: Resolvable<Nullable<any>>;
};

export type PlacedCheckout = {
  success: Resolvable<Nullable<number>>;
  message: Resolvable<Nullable<string>>;
  orderId: Resolvable<Nullable<any>>;
  orderReferenceNum: Resolvable<Nullable<string>>;
};

export type GatewayMethod = {
  paycode: Resolvable<Nullable<string>>;
  description: Resolvable<Nullable<string>>;
  paymentMethodId: Resolvable<any>;
  paymentMethodName: Resolvable<string>;
  images: Resolvable<Nullable<Array<GatewayLogo>>>;
};

export type GatewayLogo = {
  imagePath: Resolvable<Nullable<string>>;
};

export type ProcessingFee = {
  partner: Resolvable<Nullable<string>>;
  processingFee: Resolvable<Nullable<any>>;
  totalAmount: Resolvable<Nullable<any>>;
};

export type PaymentPage = {
  url: Resolvable<string>;
  returnUrl: Resolvable<string>;
};

export type GetCustomerIfExistInput = {
  zarvikId: number;
};

export type GetCustomerRecordInput = {
  userId?: any;
};

export type GetMyFavoritesInput = {
  userId: any;
};

export type GetMyFollowingInput = {
  userId: any;
};

export type PostContactSupportInput = {
  name?: string;
  email?: string;
  mobile?: string;
  message?: string;
};

export type Customer = {
  appSignature?: Resolvable<Nullable<string>>;
  walletSignature?: Resolvable<Nullable<string>>;
  id?: Resolvable<Nullable<number>>;
  userId?: Resolvable<Nullable<any>>;
  firstName?: Resolvable<Nullable<string>>;
  lastName?: Resolvable<Nullable<string>>;
  email?: Resolvable<Nullable<string>>;
  address1?: Resolvable<Nullable<string>>;
  addresses?: Resolvable<Nullable<Array<Address>>>;
  cartCount?: Resolvable<Nullable<number>>;
};

export type CustomerRecords = {
  cart: Resolvable<Nullable<number>>;
  notifications: Resolvable<Nullable<number>>;
};

export type FavoriteGroup = {
  id: Resolvable<any>;
  items: Resolvable<Array<Favorite>>;
  shop: Resolvable<Shop>;
};

export type Favorite = {
  product: Resolvable<Product>;
};

export type Following = {
  id: Resolvable<any>;
  shop: Resolvable<Shop>;
};

export type ContactSignature = {
  signature: Resolvable<Nullable<string>>;
};

export type GetOrderDetailsInput = {
  orderId: any;
  refCom?: string;
};

export type GetOrdersInput = {
  userId: any;
  email?: string;
  refCom?: string;
};

export type GetOrdersAndHistoryInput = {
  userId: any;
  offset?: number;
  limit?: number;
};

export type GetOrderHistoryInput = {
  userId?: any;
};

export type Order = {
  id: Resolvable<any>;
  referenceNum?: Resolvable<Nullable<string>>;
  totalAmount?: Resolvable<Nullable<any>>;
  dateOrdered?: Resolvable<Nullable<string>>;
  dateOrderProcessed?: Resolvable<Nullable<string>>;
  dateReadyPickup?: Resolvable<Nullable<string>>;
  dateBookingConfirmed?: Resolvable<Nullable<string>>;
  dateFulfilled?: Resolvable<Nullable<string>>;
  dateShipped?: Resolvable<Nullable<string>>;
  dateReceived?: Resolvable<Nullable<string>>;
  dateConfirmed?: Resolvable<Nullable<string>>;
  formattedDateOrdered?: Resolvable<Nullable<string>>;
  formattedDateReceived?: Resolvable<Nullable<string>>;
  shipping?: Resolvable<Nullable<Shipping>>;
  orderData?: Resolvable<Nullable<Array<OrderLine>>>;
  orderHistory?: Resolvable<Nullable<Array<HistoryEntry>>>;
};

export type Shipping = {
  store: Resolvable<Nullable<Shop>>;
  shop: Resolvable<Nullable<Shop>>;
  deliveryAmount: Resolvable<Nullable<any>>;
  daystoship: Resolvable<Nullable<number>>;
  daystoshipTo: Resolvable<Nullable<number>>;
  orderPlaced: Resolvable<Nullable<string>>;
  receiveBy: Resolvable<Nullable<string>>;
};

export type OrderLine = {
  id: Resolvable<Nullable<any>>;
  productId: Resolvable<Nullable<any>>;
  totalAmount: Resolvable<Nullable<any>>;
  quantity: Resolvable<number>;
  product: Resolvable<Product>;
};

export type Transaction = {
  id: Resolvable<any>;
  userId: Resolvable<Nullable<any>>;
  referenceNum: Resolvable<Nullable<string>>;
  orderTotal: Resolvable<Nullable<any>>;
  orderPlaced: Resolvable<Nullable<string>>;
  orderReceived: Resolvable<Nullable<string>>;
  items: Resolvable<Array<TransactionPart>>;
};

export type TransactionPart = {
  shop: Resolvable<Shop>;
  shipping: Resolvable<Nullable<Shipping>>;
  products: Resolvable<Array<OrderLines>>;
};

export type OrderLines = {
  data: Resolvable<Array<OrderLine>>;
};

export type HistoryEntry = {
  uuid: Resolvable<Nullable<string>>;
  orderId: Resolvable<Nullable<any>>;
  content: Resolvable<Nullable<any>>;
  action: Resolvable<Nullable<string>>;
  hasLink: Resolvable<Nullable<boolean>>;
  statusText: Resolvable<Nullable<string>>;
  formatDate: Resolvable<Nullable<string>>;
  formatTime: Resolvable<Nullable<string>>;
  formattedDateTime: Resolvable<Nullable<string>>;
  dateCreated: Resolvable<Nullable<string>>;
  username: Resolvable<Nullable<string>>;
  referenceNum: Resolvable<Nullable<string>>;
  image: Resolvable<Nullable<Picture>>;
  history: Resolvable<Nullable<Array<HistoryEntry>>>;
};

export type OrderWithHistory = {
  read: Resolvable<Nullable<number>>;
  notificationId: Resolvable<Nullable<any>>;
  uuid: Resolvable<Nullable<string>>;
  id: Resolvable<any>;
  referenceNum: Resolvable<Nullable<string>>;
  history: Resolvable<Nullable<Array<HistoryEntry>>>;
  product: Resolvable<Nullable<HistoryProduct>>;
  parent: Resolvable<Nullable<HistoryHead>>;
};

export type HistoryProduct = {
  image: Resolvable<Nullable<Picture>>;
};

export type HistoryHead = {
  description: Resolvable<Nullable<string>>;
  date: Resolvable<Nullable<string>>;
  time: Resolvable<Nullable<string>>;
};

export type getActivitiesInput = {
  refCom?: string;
  filter?: number;
};

export type getOrderDetailsInput = {
  orderId?: any;
  referenceNum?: string;
  refCom?: string;
};

export type getBuyAgainInput = {
  items?: any;
};

export type GetNotificationInput = {
  userId: any;
};

export type Activity = {
  id: Resolvable<any>;
  referenceNum: Resolvable<string>;
  paymentMethod?: Resolvable<Nullable<string>>;
  dateOrdered?: Resolvable<Nullable<string>>;
  totalAmount?: Resolvable<Nullable<number>>;
  srpTotalamount?: Resolvable<Nullable<any>>;
  actualTotalamount?: Resolvable<Nullable<any>>;
  accountType?: Resolvable<Nullable<any>>;
  unpaidOrder?: Resolvable<Nullable<number>>;
  orderStatus?: Resolvable<Nullable<string>>;
  orderType?: Resolvable<Nullable<any>>;
  orderIds?: Resolvable<Nullable<any>>;
  shopIds?: Resolvable<Nullable<any>>;
  status: Resolvable<any>;
  orders: Resolvable<ShopOrder>;
  history?: Resolvable<Nullable<any>>;
  payments?: Resolvable<Nullable<any>>;
  location?: Resolvable<Nullable<any>>;
  logs?: Resolvable<Nullable<any>>;
  discounts?: Resolvable<Nullable<any>>;
};

export type ShopOrder = {
  orderId?: Resolvable<Nullable<any>>;
  shopId: Resolvable<any>;
  shopName?: Resolvable<Nullable<string>>;
  totalItems?: Resolvable<Nullable<number>>;
  shippingFee?: Resolvable<Nullable<any>>;
  totalAmount?: Resolvable<Nullable<any>>;
  items: Resolvable<Array<OrderedItem>>;
};

export type OrderedItem = {
  productId: Resolvable<any>;
  quantity: Resolvable<number>;
  data: Resolvable<Product>;
};

export type BuyAgain = {
  invalidItems: Resolvable<Nullable<Array<Nullable<any>>>>;
  toaddItems: Resolvable<Nullable<Array<any>>>;
  toupdateItems: Resolvable<Nullable<Array<Nullable<any>>>>;
};

export type OrderNotice = {
  id: Resolvable<any>;
  orderId: Resolvable<Nullable<any>>;
  orderStatusCode: Resolvable<Nullable<any>>;
  referenceNum: Resolvable<Nullable<string>>;
  shopname: Resolvable<Nullable<string>>;
  read: Resolvable<number>;
  images: Resolvable<Nullable<Array<Picture>>>;
  orderStatusLatest: Resolvable<Nullable<LatestStatus>>;
};

export type LatestStatus = {
  dateCreated: Resolvable<Nullable<string>>;
  content: Resolvable<Nullable<NoticeContent>>;
};

export type NoticeContent = {
  title: Resolvable<Nullable<string>>;
  description: Resolvable<Nullable<string>>;
  formatDate: Resolvable<Nullable<string>>;
  formatTime: Resolvable<Nullable<string>>;
};

export type Picture = {
  arrangement?: Resolvable<Nullable<number>>;
  filename?: Resolvable<Nullable<string>>;
  resized_520?: Resolvable<Nullable<string>>;
};

export type GetAccountInput = {
  id?: any;
};

export type Account = {
  id: Resolvable<any>;
  mobileNumber: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
  motherId: Resolvable<Nullable<any>>;
  person: Resolvable<Nullable<AccountPerson>>;
};

export type AccountPerson = {
  id: Resolvable<any>;
  firstName: Resolvable<Nullable<string>>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<Nullable<string>>;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getAccount?: (args: { input: GetAccountInput }, context: RequestContext) => Resolvable<Nullable<Account>>;
  getCustomerAddresses?: (args: { input: GetCustomerAddressesInput }, context: RequestContext) => Resolvable<Nullable<Array<Address>>>;
  getCustomerAddressDetails?: (args: { input: GetAddressDetailsInput }, context: RequestContext) => Resolvable<Nullable<Address>>;
  getDefaultCustomerAddress?: (args: { input: GetDefaultCustomerAddressInput }, context: RequestContext) => Resolvable<Nullable<Address>>;
  getRegions?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<Region>>>;
  getProvincesByRegion?: (args: { input: getProvincesByRegionInput }, context: RequestContext) => Resolvable<Nullable<Provinces>>;
  getCitiesByProvinces?: (args: { input: getCitiesByProvincesInput }, context: RequestContext) => Resolvable<Nullable<Cities>>;
  getCity?: (args: { input: getCityInput }, context: RequestContext) => Resolvable<Nullable<City>>;
  getCities?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<City>>>;
  getMyCart?: (args: { input: GetMyCartInput }, context: RequestContext) => Resolvable<Nullable<Cart>>;
  getVerifyAddToCart?: (args: { input: GetVerifyAddToCartInput }, context: RequestContext) => Resolvable<Nullable<CartVerdict>>;
  checkItemFromCart?: (args: { input: CheckItemFromCartInput }, context: RequestContext) => Resolvable<Nullable<CartRow>>;
  getVerifyCheckout?: (args: { input: GetVerifyCheckoutInput }, context: RequestContext) => Resolvable<Nullable<CheckoutVerdict>>;
  getTopCategories?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<Category>>>;
  getCategories?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<Category>>>;
  getTopProducts?: (args: { input: GetProductsInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getFeaturedProducts?: (args: { input: GetProductsInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getProducts?: (args: { input: GetProductsInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getProductByCategory?: (args: { input: GetProductByCategoryInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getPromotions?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<ProductPromotion>>>;
  getProductDetails?: (args: { input: GetProductDetailsInput }, context: RequestContext) => Resolvable<Nullable<Product>>;
  getShareProduct?: (args: { input: GetShareProductInput }, context: RequestContext) => Resolvable<Nullable<string>>;
  getAdvertisements?: (args: {}, context: RequestContext) => Resolvable<Nullable<Array<Advertisement>>>;
  searchProduct?: (args: { input: SearchProductInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  searchProductSuggestions?: (args: { input: SearchProductInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getShopDetails?: (args: { input: GetShopDetailsInput }, context: RequestContext) => Resolvable<Nullable<Shop>>;
  searchShopProduct?: (args: { input: SearchShopProductInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getSearchSuggestions?: (args: { input: SearchShopProductInput }, context: RequestContext) => Resolvable<Nullable<Array<Product>>>;
  getCheckoutData?: (args: { input: GetCheckoutDataInput }, context: RequestContext) => Resolvable<Nullable<CheckoutData>>;
  checkItemFromCheckout?: (args: { input: CheckItemFromCheckoutInput }, context: RequestContext) => Resolvable<Nullable<CheckoutItems>>;
  getHashDeliveryAmount?: (args: { input: GetHashDeliveryAmountInput }, context: RequestContext) => Resolvable<Nullable<HashedVouchers>>;
  getPayVornaPaymentMethod?: (args: { input: GetPaymentMethodInput }, context: RequestContext) => Resolvable<Nullable<Array<GatewayMethod>>>;
  getPayVornaProcessingFee?: (args: { input: GetProcessingFeeInput }, context: RequestContext) => Resolvable<Nullable<ProcessingFee>>;
  getPayVornaInitiatePaymentUrl?: (args: { input: PatchInitiatePaymentInput }, context: RequestContext) => Resolvable<Nullable<PaymentPage>>;
  applyVoucher?: (args: { input: ApplyVoucherInput }, context: RequestContext) => Resolvable<Nullable<Voucher>>;
  getCustomerIfExist?: (args: { input: GetCustomerIfExistInput }, context: RequestContext) => Resolvable<Nullable<Customer>>;
  getCustomerRecords?: (args: { input: GetCustomerRecordInput }, context: RequestContext) => Resolvable<Nullable<CustomerRecords>>;
  getMyFavorites?: (args: { input: GetMyFavoritesInput }, context: RequestContext) => Resolvable<Nullable<Array<FavoriteGroup>>>;
  getMyFollowing?: (args: { input: GetMyFollowingInput }, context: RequestContext) => Resolvable<Nullable<Array<Following>>>;
  getOrderDetails?: (args: { input: GetOrderDetailsInput }, context: RequestContext) => Resolvable<Nullable<Order>>;
  getProcessingOrders?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Order>>>;
  getToShipOrders?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Order>>>;
  getToReceiveOrders?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Order>>>;
  getCompletedOrders?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Order>>>;
  getConfirmedTransactions?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Transaction>>>;
  getToShipTransactions?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Transaction>>>;
  getToReceiveTransactions?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Transaction>>>;
  getCompletedTransactions?: (args: { input: GetOrdersInput }, context: RequestContext) => Resolvable<Nullable<Array<Transaction>>>;
  getOrdersAndHistory?: (args: { input: GetOrdersAndHistoryInput }, context: RequestContext) => Resolvable<Nullable<Array<OrderWithHistory>>>;
  getOrderHistory?: (args: { input: GetOrderHistoryInput }, context: RequestContext) => Resolvable<Nullable<Array<HistoryEntry>>>;
  getActivities?: (args: { input: getActivitiesInput }, context: RequestContext) => Resolvable<Nullable<Array<Activity>>>;
  getActivityOrderDetails?: (args: { input: getOrderDetailsInput }, context: RequestContext) => Resolvable<Nullable<Activity>>;
  getBuyAgain?: (args: { input: getBuyAgainInput }, context: RequestContext) => Resolvable<Nullable<BuyAgain>>;
  getOrdersNotification?: (args: { input: GetNotificationInput }, context: RequestContext) => Resolvable<Nullable<Array<OrderNotice>>>;
  postContactSupport?: (args: { input: PostContactSupportInput }, context: RequestContext) => Resolvable<Nullable<ContactSignature>>;
  postCheckout?: (args: { input: PostCheckoutInput }, context: RequestContext) => Resolvable<Nullable<PlacedCheckout>>;
};
