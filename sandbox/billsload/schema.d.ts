// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type getAdvertisementsInput = {
  service: string;
};

export type BillsLoadAdvertisement = {
  id: Resolvable<string | number>;
  title: Resolvable<string>;
  description: Resolvable<string>;
  type: Resolvable<string>;
  postingStartDate: Resolvable<string>;
  postingEndDate: Resolvable<string>;
  filename: Resolvable<string>;
  displayOrder: Resolvable<number>;
};

export type BillType = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  icon: Resolvable<string>;
};

export type BillItem = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  descriptions: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  itemCode: Resolvable<string>;
};

export type BillItemPage = {
  edges: Resolvable<Array<BillItemEdge>>;
  pageInfo: Resolvable<BillItemPageInfo>;
};

export type BillItemEdge = {
  node: Resolvable<BillItem>;
};

export type BillItemPageInfo = {
  startCursorId: Resolvable<Nullable<string | number>>;
  endCursorId: Resolvable<Nullable<string | number>>;
  startCursorName: Resolvable<Nullable<string>>;
  endCursorName: Resolvable<Nullable<string>>;
  hasNextPage: Resolvable<boolean>;
};

export type GetAllBillItemsInput = {
  afterCursorId?: string;
  afterCursorName?: string;
};

export type GetBillItemsInput = {
  billTypeId: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type GetSearchAllBillItemsInput = {
  search: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type GetSearchBillItemsPaginateInput = {
  billTypeId: string;
  search: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type GetBillSettingsInput = {
  billItemId: string;
};

export type BillItemSettings = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  itemCode: Resolvable<string>;
  descriptions: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  firstFieldName: Resolvable<string>;
  firstFieldFormat: Resolvable<number>;
  firstFieldWidth: Resolvable<number>;
  firstFieldWidthType: Resolvable<number>;
  firstFieldMinWidth: Resolvable<Nullable<number>>;
  secondFieldName: Resolvable<string>;
  secondFieldFormat: Resolvable<number>;
  secondFieldWidth: Resolvable<number>;
  secondFieldWidthType: Resolvable<number>;
  secondFieldMinWidth: Resolvable<Nullable<number>>;
  commissionRateStatus: Resolvable<number>;
  providerId: Resolvable<string | number>;
  billTypeId: Resolvable<string | number>;
  itemDocumentId: Resolvable<Nullable<string | number>>;
  referralCommissionItemId: Resolvable<Nullable<string | number>>;
  itemDocumentDetails: Resolvable<Nullable<ItemDocumentDetails>>;
  commissionRateDetails: Resolvable<Nullable<CommissionRateDetails>>;
};

export type ItemDocumentDetails = {
  id: Resolvable<string | number>;
  paymentPolicy1: Resolvable<Nullable<string>>;
  paymentPolicy2: Resolvable<Nullable<string>>;
  termsAndConditions: Resolvable<Nullable<string>>;
};

export type CommissionRateDetails = {
  id: Resolvable<string | number>;
  providerServiceFee: Resolvable<number>;
  systemServiceFee: Resolvable<number>;
  ofps: Resolvable<number>;
  startup: Resolvable<number>;
  mcjr: Resolvable<number>;
  mcsuper: Resolvable<number>;
  qx: Resolvable<number>;
  mc: Resolvable<number>;
  mcmeg: Resolvable<number>;
  others: Resolvable<number>;
  providerComValue: Resolvable<number>;
  providerComRate: Resolvable<number>;
  comType: Resolvable<number>;
};

export type FavoriteBill = {
  id: Resolvable<string | number>;
  billItemId: Resolvable<string | number>;
  billItem: Resolvable<FavoriteBillItem>;
  firstFieldValue: Resolvable<string>;
  secondFieldValue: Resolvable<string>;
};

export type FavoriteBillItem = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  descriptions: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  firstFieldName: Resolvable<string>;
  secondFieldName: Resolvable<string>;
  itemCode: Resolvable<string>;
  billType: Resolvable<BillType>;
};

export type FavoriteBillPage = {
  edges: Resolvable<Array<FavoriteBillEdge>>;
  pageInfo: Resolvable<FavoriteBillPageInfo>;
};

export type FavoriteBillEdge = {
  node: Resolvable<FavoriteBill>;
};

export type FavoriteBillPageInfo = {
  startCursorId: Resolvable<Nullable<string | number>>;
  endCursorId: Resolvable<Nullable<string | number>>;
  startCursorUpdatedAt: Resolvable<Nullable<string>>;
  endCursorUpdatedAt: Resolvable<Nullable<string>>;
  startCursorName: Resolvable<Nullable<string>>;
  endCursorName: Resolvable<Nullable<string>>;
  hasNextPage: Resolvable<boolean>;
};

export type GetFavoriteBillsPaginateInput = {
  afterCursorId?: string;
  afterCursorUpdatedAt?: string;
};

export type GetSearchFavoriteBillsPaginateInput = {
  search: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type PostFavoriteBillInput = {
  billItemId: string;
  firstFieldValue: string;
  secondFieldValue: string;
};

export type PostCheckIfFavoriteExistInput = {
  billItemId: string;
  firstFieldValue: string;
  secondFieldValue: string;
};

export type PatchRemoveFavoriteBillInput = {
  id: string;
};

export type AddedFavoriteBill = {
  favoriteBill: Resolvable<FavoriteBill>;
  message: Resolvable<string>;
};

export type FavoriteCheck = {
  result: Resolvable<boolean>;
  message: Resolvable<string>;
};

export type PagibigPaymentType = {
  id: Resolvable<string | number>;
  code: Resolvable<string>;
  description: Resolvable<string>;
  minAmount: Resolvable<number>;
};

export type SSSMembershipType = {
  id: Resolvable<string | number>;
  code: Resolvable<string>;
  description: Resolvable<string>;
};

export type GetTransactionsByStatusInput = {
  service: string;
  status: string;
};

export type GetTransactionsInput = {
  service: string;
};

export type GetTransactionsPaginateInput = {
  service: string;
  status: string;
  afterCursorId?: string;
};

export type BillsLoadTransactionPage = {
  edges: Resolvable<Array<BillsLoadTransactionEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type BillsLoadTransactionEdge = {
  node: Resolvable<BillsLoadTransaction>;
};

export type BillsLoadTransaction = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  senderName: Resolvable<string>;
  senderMobileNumber: Resolvable<string>;
  destinationNumber: Resolvable<string>;
  destinationIdentifier: Resolvable<Nullable<string>>;
  billerDetails: Resolvable<Nullable<BillerDetails>>;
  loadDetails: Resolvable<Nullable<LoadItem>>;
  senderWalletBalance: Resolvable<number>;
  senderWalletEndingBalance: Resolvable<number>;
  amount: Resolvable<number>;
  convenienceFee: Resolvable<number>;
  discount: Resolvable<number>;
  type: Resolvable<string>;
  status: Resolvable<number>;
  zarUserId: Resolvable<string | number>;
  ofps: Resolvable<number>;
  zarvikServiceCommission: Resolvable<number>;
  startUp: Resolvable<number>;
  mcjr: Resolvable<number>;
  mcsuper: Resolvable<number>;
  qx: Resolvable<number>;
  mc: Resolvable<number>;
  mcmeg: Resolvable<number>;
  others: Resolvable<number>;
  providerComValue: Resolvable<number>;
  providerComRate: Resolvable<number>;
  comType: Resolvable<number>;
  systemServiceFee: Resolvable<number>;
  providerServiceFee: Resolvable<number>;
  zarvikwalletReturnRefNo: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
  transactionPagibigBill: Resolvable<Nullable<TransactionPagibigBill>>;
  transactionSSSBill: Resolvable<Nullable<TransactionSSSBill>>;
};

export type BillerDetails = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  descriptions: Resolvable<string>;
  firstFieldName: Resolvable<string>;
  secondFieldName: Resolvable<string>;
  itemCode: Resolvable<string>;
};

export type TransactionPagibigBill = {
  accountNumber: Resolvable<string>;
  contactNumber: Resolvable<string>;
  perCov1: Resolvable<string>;
  perCov2: Resolvable<string>;
  billsPagibigPaymentType: Resolvable<PagibigPaymentType>;
};

export type TransactionSSSBill = {
  prn: Resolvable<string>;
  billsSSSMembershipType: Resolvable<SSSMembershipType>;
};

export type PostBillsValidateTransactionInput = {
  name: string;
  destinationNumber: string;
  destinationIdentifier: string;
  amount: number;
  providerId: string;
  billItemId?: string;
};

export type BillsValidationResult = {
  Status: Resolvable<number>;
  Success: Resolvable<boolean>;
  Message: Resolvable<string>;
  ReferenceNumber: Resolvable<string>;
  Data: Resolvable<BillsValidationData>;
};

export type BillsValidationData = {
  FirstField: Resolvable<string>;
  SecondField: Resolvable<string>;
  Amount: Resolvable<number>;
  BillerTag: Resolvable<string>;
};

export type PostZarvikWalletRequestMoneyInput = {
  referenceNumber?: string;
  amount: number;
  note: string;
  transactionType: string;
  details: any;
};

export type RequestMoneyGrant = {
  hash: Resolvable<string>;
  status: Resolvable<string>;
  data: Resolvable<RequestMoneyDetails>;
};

export type RequestMoneyDetails = {
  message: Resolvable<string>;
  requestTakeMoneyId: Resolvable<string | number>;
  validator: Resolvable<string>;
  referenceNumber: Resolvable<string>;
};

export type RequestMoneyProof = {
  requestTakeMoneyId: string;
  TPIN: string;
  OTP: string;
};

export type PostTransactionInput = {
  hash: string;
  requestMoneyDetails: RequestMoneyProof;
  referenceNumber: string;
  senderName: string;
  senderFirstName: string;
  senderMobileNumber: string;
  destinationNumber: string;
  destinationIdentifier?: string;
  billItemId?: string;
  loadItemId?: string;
  senderWalletBalance: number;
  amount: number;
  convenienceFee: number;
  senderWalletEndingBalance: number;
  discount?: number;
  comRateId?: string;
  email: string;
  referralCode?: string;
};

export type PostBillsSSSInput = {
  hash: string;
  requestMoneyDetails: RequestMoneyProof;
  referenceNumber: string;
  senderName: string;
  senderFirstName: string;
  senderMobileNumber: string;
  destinationNumber: string;
  destinationIdentifier: string;
  billItemId: string;
  senderWalletBalance: number;
  amount: number;
  convenienceFee: number;
  senderWalletEndingBalance: number;
  discount: number;
  comRateId?: string;
  email: string;
  referralCode?: string;
  prn: string;
  membershipType: number;
};

export type PostBillsPagibigInput = {
  hash: string;
  requestMoneyDetails: RequestMoneyProof;
  referenceNumber: string;
  senderName: string;
  senderFirstName: string;
  senderMobileNumber: string;
  destinationNumber: string;
  destinationIdentifier: string;
  billItemId: string;
  senderWalletBalance: number;
  amount: number;
  convenienceFee: number;
  senderWalletEndingBalance: number;
  discount: number;
  comRateId?: string;
  email: string;
  referralCode?: string;
  paymentType: number;
  accountNo: string;
  contactNo: string;
  perCov1: string;
  perCov2: string;
  paymentOption: string;
};

export type PostedTransaction = {
  status: Resolvable<string>;
  data: Resolvable<BillsLoadTransaction>;
};

export type LoadCategory = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
};

export type GetLoadCategoryNetworksInput = {
  loadCategoryId: string;
};

export type LoadNetwork = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  loadCategoryId: Resolvable<string | number>;
  categoryDetails: Resolvable<LoadCategory>;
  inputLengthId: Resolvable<string | number>;
  inputLength: Resolvable<NetworkInputLength>;
  iconUrl: Resolvable<Nullable<string>>;
  comRateId: Resolvable<Nullable<string | number>>;
  status: Resolvable<number>;
  createdAt: Resolvable<string>;
  updatedAt: Resolvable<string>;
};

export type NetworkInputLength = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  inputLength: Resolvable<number>;
  fieldPlaceholder: Resolvable<string>;
  fieldFormat: Resolvable<number>;
};

export type LoadVariantInput = {
  networkId: string;
};

export type LoadVariant = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  networkId: Resolvable<string | number>;
  status: Resolvable<number>;
  isActive: Resolvable<boolean>;
};

export type GetLoadItemsInput = {
  loadVariantId: string;
  networkId: string;
};

export type GetSearchLoadItemsInput = {
  networkId: string;
  searchKey: string;
};

export type GetNetworkLoadItemsInput = {
  networkId: string;
};

export type LoadItem = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  amount: Resolvable<number>;
  descriptions?: Resolvable<Nullable<string>>;
  comRateId: Resolvable<string | number>;
  termsAndConditions?: Resolvable<Nullable<string>>;
  providerId: Resolvable<string | number>;
  networkId: Resolvable<string | number>;
  itemCode: Resolvable<string>;
  referralCommissionItemId?: Resolvable<Nullable<string | number>>;
  planCode: Resolvable<string>;
  networkDetails: Resolvable<LoadNetwork>;
  favorite?: Resolvable<Nullable<FavoriteLoad>>;
  commissionRateDetails: Resolvable<CommissionRateDetails>;
};

export type FavoriteLoad = {
  id: Resolvable<string | number>;
  loadItemId: Resolvable<string | number>;
};

export type GetFavoriteLoadsInput = {
  loadVariantId: string;
};

export type GetCheckFavoriteLoadInput = {
  loadItemId: string;
};

export type FavoriteLoadInput = {
  loadItemId: string;
};

export type FavoriteLoadCheck = {
  title: Resolvable<string>;
  message: Resolvable<string>;
};

export type FavoriteLoadChange = {
  status: Resolvable<string>;
  message: Resolvable<string>;
};

export type Message = {
  message: Resolvable<string>;
};

export type PageInfo = {
  startCursorId: Resolvable<Nullable<string | number>>;
  endCursorId: Resolvable<Nullable<string | number>>;
  hasNextPage: Resolvable<boolean>;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getAdvertisements?: (args: { input: getAdvertisementsInput }, context: RequestContext) => Resolvable<Array<BillsLoadAdvertisement>>;
  getBillTypes?: (args: {}, context: RequestContext) => Resolvable<Array<BillType>>;
  getAllBillItems?: (args: { input: GetAllBillItemsInput }, context: RequestContext) => Resolvable<BillItemPage>;
  getBillItemsPaginate?: (args: { input: GetBillItemsInput }, context: RequestContext) => Resolvable<BillItemPage>;
  getSearchAllBillItems?: (args: { input: GetSearchAllBillItemsInput }, context: RequestContext) => Resolvable<BillItemPage>;
  getSearchBillItemsPaginate?: (args: { input: GetSearchBillItemsPaginateInput }, context: RequestContext) => Resolvable<BillItemPage>;
  getBillItemSettings?: (args: { input: GetBillSettingsInput }, context: RequestContext) => Resolvable<BillItemSettings>;
  getFavoriteBills?: (args: {}, context: RequestContext) => Resolvable<Array<FavoriteBill>>;
  getFavoriteBillsPaginate?: (args: { input: GetFavoriteBillsPaginateInput }, context: RequestContext) => Resolvable<FavoriteBillPage>;
  getSearchFavoriteBillsPaginate?: (args: { input: GetSearchFavoriteBillsPaginateInput }, context: RequestContext) => Resolvable<FavoriteBillPage>;
  getPagibigPaymentTypes?: (args: {}, context: RequestContext) => Resolvable<Array<PagibigPaymentType>>;
  getSSSMembershipTypes?: (args: {}, context: RequestContext) => Resolvable<Array<SSSMembershipType>>;
  getTransactionsByStatus?: (args: { input: GetTransactionsByStatusInput }, context: RequestContext) => Resolvable<Array<BillsLoadTransaction>>;
  getTransactions?: (args: { input: GetTransactionsInput }, context: RequestContext) => Resolvable<Array<BillsLoadTransaction>>;
  getTransactionsPaginate?: (args: { input: GetTransactionsPaginateInput }, context: RequestContext) => Resolvable<BillsLoadTransactionPage>;
  getLoadCategories?: (args: {}, context: RequestContext) => Resolvable<Array<LoadCategory>>;
  getLoadCategoryNetworks?: (args: { input: GetLoadCategoryNetworksInput }, context: RequestContext) => Resolvable<Array<LoadNetwork>>;
  getNetworks?: (args: {}, context: RequestContext) => Resolvable<Array<LoadNetwork>>;
  getLoadVariants?: (args: { input: LoadVariantInput }, context: RequestContext) => Resolvable<Array<LoadVariant>>;
  getLoadItems?: (args: { input: GetLoadItemsInput }, context: RequestContext) => Resolvable<Array<LoadItem>>;
  getSearchLoadItems?: (args: { input: GetSearchLoadItemsInput }, context: RequestContext) => Resolvable<Array<LoadItem>>;
  getNetworkLoadItems?: (args: { input: GetNetworkLoadItemsInput }, context: RequestContext) => Resolvable<Array<LoadItem>>;
  getFavoriteLoads?: (args: { input: GetFavoriteLoadsInput }, context: RequestContext) => Resolvable<Array<LoadItem>>;
  getCheckFavoriteLoad?: (args: { input: GetCheckFavoriteLoadInput }, context: RequestContext) => Resolvable<FavoriteLoadCheck>;
  postFavoriteBill?: (args: { input: PostFavoriteBillInput }, context: RequestContext) => Resolvable<AddedFavoriteBill>;
  patchRemoveFavoriteBill?: (args: { input: PatchRemoveFavoriteBillInput }, context: RequestContext) => Resolvable<Message>;
  postCheckIfFavoriteExist?: (args: { input: PostCheckIfFavoriteExistInput }, context: RequestContext) => Resolvable<FavoriteCheck>;
  postBillsValidateTransaction?: (args: { input: PostBillsValidateTransactionInput }, context: RequestContext) => Resolvable<BillsValidationResult>;
  postZarvikWalletRequestMoney?: (args: { input: PostZarvikWalletRequestMoneyInput }, context: RequestContext) => Resolvable<RequestMoneyGrant>;
  postBillsTransaction?: (args: { input: PostTransactionInput }, context: RequestContext) => Resolvable<PostedTransaction>;
  postBillsSSS?: (args: { input: PostBillsSSSInput }, context: RequestContext) => Resolvable<PostedTransaction>;
  postBillsPagibig?: (args: { input: PostBillsPagibigInput }, context: RequestContext) => Resolvable<PostedTransaction>;
  postFavoriteLoad?: (args: { input: FavoriteLoadInput }, context: RequestContext) => Resolvable<FavoriteLoadChange>;
  patchRemoveFavoriteLoad?: (args: { input: FavoriteLoadInput }, context: RequestContext) => Resolvable<FavoriteLoadChange>;
  postCheckDisabledLoadItems?: (args: {}, context: RequestContext) => Resolvable<Nullable<boolean>>;
  postLoadTransaction?: (args: { input: PostTransactionInput }, context: RequestContext) => Resolvable<PostedTransaction>;
};
