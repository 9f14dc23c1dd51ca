// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type WalletAccount = {
  id: Resolvable<string | number>;
  mobileNumber: Resolvable<string>;
  status: Resolvable<number>;
  disabledType: Resolvable<Nullable<string>>;
  isDormant: Resolvable<boolean>;
  motherId: Resolvable<Nullable<string | number>>;
  pinCode: Resolvable<Nullable<string>>;
  pinCodeAttempts: Resolvable<number>;
  mpinCode: Resolvable<Nullable<string>>;
  mpindCodeAttempts: Resolvable<number>;
  isLinked: Resolvable<boolean>;
  isPep: Resolvable<boolean>;
  merchantSettlement: Resolvable<boolean>;
  hasNominateBank: Resolvable<boolean>;
  person: Resolvable<WalletPerson>;
  wallet: Resolvable<WalletBalance>;
};

export type WalletPerson = {
  id: Resolvable<string | number>;
  firstName: Resolvable<string>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<string>;
  birthdate: Resolvable<Nullable<number>>;
  emailAddress: Resolvable<Nullable<string>>;
  gender: Resolvable<Nullable<string>>;
  selfieImage: Resolvable<Nullable<string>>;
  accountType: Resolvable<WalletAccountType>;
  address: Resolvable<Nullable<WalletAddress>>;
};

export type WalletAccountType = {
  id: Resolvable<string | number>;
  title: Resolvable<string>;
  level: Resolvable<string>;
  key: Resolvable<string>;
  description: Resolvable<string>;
  linkLimit: Resolvable<number>;
  walletSize: Resolvable<number>;
  incomingValueDailyLimit: Resolvable<number>;
  incomingValueMonthlyLimit: Resolvable<number>;
  incomingValueAnnualLimit: Resolvable<number>;
  outgoingValueDailyLimit: Resolvable<number>;
  outgoingValueMonthlyLimit: Resolvable<number>;
  outgoingValueAnnualLimit: Resolvable<number>;
};

export type WalletBalance = {
  id: Resolvable<string | number>;
  balance: Resolvable<number>;
  creditCardBalance: Resolvable<number>;
  transferableBalance: Resolvable<number>;
  totalBalance: Resolvable<number>;
  status: Resolvable<number>;
  accountId: Resolvable<string | number>;
  motherId: Resolvable<Nullable<string | number>>;
  currencyId: Resolvable<string | number>;
  currency: Resolvable<WalletCurrency>;
};

export type WalletCurrency = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  code: Resolvable<string>;
  phpValue: Resolvable<number>;
};

export type PatchNominatedBankInput = {
  bankName: string;
  accountName: string;
  accountNumber: string;
  accountType: string;
  remarks?: string;
};

export type NominatedBank = {
  id: Resolvable<string | number>;
  accountNumber: Resolvable<string>;
  accountName: Resolvable<string>;
  bankName: Resolvable<string>;
  accountId: Resolvable<string | number>;
};

export type InitializeBankTransferInput = {
  amount: number;
  cashOutBankId: string;
  accountName: string;
  accountNumber: string;
  note?: string;
  currencyId: string;
  address?: string;
  emailAddress?: string;
  type: string;
};

export type FinalizeBankTransferInput = {
  requestBankTransferId: string;
  OTP?: string;
  TPIN?: string;
};

export type GetBankTransferFinalStatusInput = {
  referenceNumber: string;
};

export type InstapayLog = {
  id: Resolvable<string | number>;
  status?: Resolvable<Nullable<string>>;
  reasonCode?: Resolvable<Nullable<string>>;
  errorDescription?: Resolvable<Nullable<string>>;
  errorMessage?: Resolvable<Nullable<string>>;
};

export type PostInitialManualBankTransferInput = {
  amount: number;
};

export type ManualBankTransferRequest = {
  validator: Resolvable<string>;
  message: Resolvable<string>;
  status: Resolvable<Nullable<number>>;
};

export type ManualBankTransferFee = {
  systemFee: Resolvable<number>;
  providerFee: Resolvable<number>;
};

export type PostManualBankTransferInput = {
  amount: number;
  accountName: string;
  accountNumber: string;
  bankName: string;
  emailAddress?: string;
  note?: string;
  TPIN: string;
};

export type ManualBankTransfer = {
  id: Resolvable<string | number>;
  cashOutId: Resolvable<string | number>;
  transactionId: Resolvable<string | number>;
  senderAccountName: Resolvable<string>;
  senderAccountNumber: Resolvable<string>;
  recipientAccountName: Resolvable<string>;
  recipientAccountNumber: Resolvable<string>;
  status: Resolvable<number>;
  amount: Resolvable<number>;
  dateDeposited: Resolvable<Nullable<string>>;
  bankReferenceNumber: Resolvable<Nullable<string>>;
  coReferenceNumber: Resolvable<string>;
  remarks: Resolvable<Nullable<string>>;
  remarksId: Resolvable<Nullable<string | number>>;
  createdAt: Resolvable<string>;
  updatedAt: Resolvable<Nullable<string>>;
};

export type WalletBank = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  image: Resolvable<Nullable<string>>;
  isHighlight: Resolvable<boolean>;
  status: Resolvable<number>;
};

export type WalletBankPage = {
  edges: Resolvable<Array<WalletBankEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type WalletBankEdge = {
  node: Resolvable<WalletBank>;
};

export type WalletBankAccount = {
  id: Resolvable<string | number>;
  accountName: Resolvable<string>;
  accountNumber: Resolvable<string>;
  nickName?: Resolvable<Nullable<string>>;
  address?: Resolvable<Nullable<string>>;
  type?: Resolvable<Nullable<string>>;
  accountId: Resolvable<string | number>;
  cashOutBankId: Resolvable<string | number>;
  status: Resolvable<number>;
  bank: Resolvable<WalletBank>;
};

export type WalletBankAccountPage = {
  edges: Resolvable<Array<WalletBankAccountEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type WalletBankAccountEdge = {
  node: Resolvable<WalletBankAccount>;
};

export type GetBanksPaginateInput = {
  afterCursorId?: string;
  afterCursorName?: string;
};

export type GetSearchBanksPaginateInput = {
  search: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type GetBankAccountsPaginateInput = {
  afterCursorId?: string;
  afterCursorUpdatedAt?: string;
};

export type getSearchBankAccountPaginateInput = {
  search: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type PostCashOutBankAccountInput = {
  cashOutBankId: string;
  accountName: string;
  accountNumber: string;
  nickName?: string;
  address?: string;
};

export type PatchCashOutBankAccountInput = {
  accountId: string;
  cashOutBankId: string;
  oldAccountNumber: string;
  accountName: string;
  accountNumber: string;
  nickName?: string;
  address?: string;
};

export type PatchRemoveAccountInput = {
  accountId: string;
};

export type PostComputeConvenienceFeeInput = {
  amount: number;
  cashOutBankId: string;
};

export type ConvenienceFee = {
  providerServiceFee: Resolvable<number>;
  systemServiceFee: Resolvable<number>;
  type: Resolvable<string>;
};

export type GetRegisteredBiometricInput = {
  deviceId: string;
};

export type RegisteredBiometric = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  deviceId: Resolvable<string>;
  deviceName: Resolvable<string>;
  platform: Resolvable<string>;
  status: Resolvable<number>;
};

export type GetVerifySignatureInput = {
  deviceId: string;
  payload: string;
  signature: string;
};

export type PostRegisterBiometricsInput = {
  deviceId: string;
  deviceName: string;
  platform: string;
  publicKey: string;
  biometryType?: string;
};

export type PostForceDisableInput = {
  id: string;
};

export type CashInProvider = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  status: Resolvable<number>;
};

export type CashInPartnerType = {
  id: Resolvable<string | number>;
  orderNumber: Resolvable<number>;
  name: Resolvable<string>;
  transactionTypeId: Resolvable<string>;
  isCredit: Resolvable<boolean>;
  status: Resolvable<number>;
  key: Resolvable<string>;
};

export type PostComputeProcessingFeeInput = {
  amountToPay: number;
  paymentChoice: string;
};

export type ProcessingFee = {
  partner?: Resolvable<Nullable<string>>;
  processingFee: Resolvable<number>;
  currency?: Resolvable<Nullable<string>>;
  newAmount?: Resolvable<Nullable<number>>;
  newAmountString?: Resolvable<Nullable<string>>;
  rf?: Resolvable<Nullable<number>>;
  rp?: Resolvable<Nullable<number>>;
};

export type PostCashInPayVornaRequestInput = {
  provider: string;
  amount: number;
  currencyId: string;
  walletId: string;
  pinCode: string;
  paymentMethod?: string;
  cashInPartnerTypeId?: string;
};

export type PayVornaRequest = {
  signature: Resolvable<string>;
  merchantId: Resolvable<string>;
  refNo: Resolvable<string>;
  payvornaTransactionEntryEndpoint: Resolvable<string>;
  payvornaReturnUrlEndpoint: Resolvable<string>;
  providerServiceFee: Resolvable<number>;
};

export type CashOutProvider = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  key?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
};

export type PostRequestCashOutInput = {
  amount: number;
  currencyId: string;
  type: string;
  provider?: string;
  cashOutBankId?: string;
  accountName?: string;
  accountNumber?: string;
  note?: string;
  address?: string;
  emailAddress?: string;
};

export type PostCashOutInput = {
  requestFundTransferId: string;
  OTP?: string;
  TPIN?: string;
};

export type CashOut = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  refNo?: Resolvable<Nullable<string>>;
  amount: Resolvable<number>;
  providerServiceFee: Resolvable<number>;
  systemServiceFee: Resolvable<number>;
  status: Resolvable<string>;
  isExported?: Resolvable<Nullable<boolean>>;
  details?: Resolvable<Nullable<any>>;
  accountId?: Resolvable<Nullable<string | number>>;
  currencyId?: Resolvable<Nullable<string | number>>;
  cashOutProviderId?: Resolvable<Nullable<string | number>>;
  cashOutBankAccountId?: Resolvable<Nullable<string | number>>;
  provider?: Resolvable<Nullable<CashOutProvider>>;
  createdAt: Resolvable<string>;
  updatedAt?: Resolvable<Nullable<string>>;
  transaction?: Resolvable<Nullable<WalletTransaction>>;
  instapayLog?: Resolvable<Nullable<InstapayLog>>;
  cashOutUbApiLog?: Resolvable<Nullable<CashOutApiLog>>;
};

export type CashOutApiLog = {
  type?: Resolvable<Nullable<string>>;
  traceNumber?: Resolvable<Nullable<string>>;
  remittanceId?: Resolvable<Nullable<string>>;
};

export type WalletAddress = {
  line1: Resolvable<Nullable<string>>;
  line2: Resolvable<Nullable<string>>;
  postalCode: Resolvable<Nullable<string>>;
  city: Resolvable<Nullable<WalletCity>>;
  province: Resolvable<Nullable<WalletProvince>>;
};

export type WalletCity = {
  citymunDesc: Resolvable<string>;
};

export type WalletProvince = {
  provDesc: Resolvable<string>;
};

export type BdoEnrollment = {
  linkedBDO: Resolvable<Nullable<LinkedBdo>>;
  pendingRecord: Resolvable<Nullable<BdoEnrollmentRecord>>;
};

export type LinkedBdo = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  cashOutEnrollmentBdoId: Resolvable<string | number>;
  origin?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  bdoEnrollmentRecord: Resolvable<BdoEnrollmentRecord>;
};

export type BdoEnrollmentRecord = {
  id: Resolvable<string | number>;
  accountNumber: Resolvable<string>;
  accountName: Resolvable<string>;
  accountCurrency?: Resolvable<Nullable<string>>;
  accountType?: Resolvable<Nullable<string>>;
  referenceNumber?: Resolvable<Nullable<string>>;
  emailAddress?: Resolvable<Nullable<string>>;
  accountId: Resolvable<string | number>;
  status: Resolvable<number>;
  firstName: Resolvable<string>;
  middleName?: Resolvable<Nullable<string>>;
  lastName: Resolvable<string>;
  streetAddress?: Resolvable<Nullable<string>>;
  barangayTown?: Resolvable<Nullable<string>>;
  provinceCity?: Resolvable<Nullable<string>>;
  country?: Resolvable<Nullable<string>>;
  birthdate?: Resolvable<Nullable<string>>;
};

export type GetBdoEnrollmentRecordInput = {
  accountNumber: string;
};

export type PostCashOutEnrollmentBdoInput = {
  accountNumber: string;
  accountName: string;
  emailAddress?: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  streetAddress?: string;
  barangayTown?: string;
  provinceCity?: string;
  country?: string;
  birthdate?: string;
};

export type GetBdoLinkOTPInput = {
  mobileNumber: string;
};

export type PatchLinkBdoAccountInput = {
  OTPCode: string;
  mobile: string;
  accountNumber: string;
};

export type GcashEnrollment = {
  linkedGcash: Resolvable<Nullable<LinkedGcash>>;
  pendingRecord: Resolvable<Nullable<GcashEnrollmentRecord>>;
};

export type LinkedGcash = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  cashOutEnrollmentGcashId: Resolvable<string | number>;
  origin?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  gcashEnrollmentRecord: Resolvable<GcashEnrollmentRecord>;
};

export type GcashEnrollmentRecord = {
  id: Resolvable<string | number>;
  mobile: Resolvable<string>;
  firstName: Resolvable<string>;
  lastName: Resolvable<string>;
  emailAddress?: Resolvable<Nullable<string>>;
  streetAddress?: Resolvable<Nullable<string>>;
  barangayTown?: Resolvable<Nullable<string>>;
  provinceCity?: Resolvable<Nullable<string>>;
  country?: Resolvable<Nullable<string>>;
  birthdate?: Resolvable<Nullable<string>>;
  accountId: Resolvable<string | number>;
  status: Resolvable<number>;
  active?: Resolvable<Nullable<number>>;
};

export type GetGcashEnrollmentRecordInput = {
  mobile: string;
};

export type PostCashOutEnrollmentGcashInput = {
  mobile: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  email?: string;
  streetAddress?: string;
  barangayTown?: string;
  provinceCity?: string;
  country?: string;
  birthdate?: string;
};

export type GetGcashLinkOTPInput = {
  mobileNumber: string;
};

export type PatchLinkAccountInput = {
  OTPCode: string;
  mobile: string;
};

export type WalletFavorite = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  status: Resolvable<number>;
  favoriteAccount: Resolvable<OtherAccount>;
};

export type WalletFavoritePage = {
  edges: Resolvable<Array<WalletFavoriteEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type WalletFavoriteEdge = {
  node: Resolvable<WalletFavorite>;
};

export type GetFavoritesPaginateInput = {
  afterCursorId?: string;
  afterCursorUpdatedAt?: string;
};

export type GetSearchFavoritesInput = {
  search: string;
  afterCursorId?: string;
  afterCursorUpdatedAt?: string;
};

export type PostFavoriteAccountInput = {
  favoriteAccountId: string;
};

export type PatchRemoveFavoriteInput = {
  id: string;
};

export type PaymentChartSection = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  description: Resolvable<Nullable<string>>;
  paymentChart: Resolvable<Array<PaymentChart>>;
};

export type PaymentChart = {
  id: Resolvable<string | number>;
  serviceId: Resolvable<string | number>;
  partnerTypeId: Resolvable<string | number>;
  partnerName: Resolvable<string>;
  partnerType: Resolvable<PartnerType>;
  paymentChartRanges: Resolvable<Array<PaymentChartRange>>;
};

export type PartnerType = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
};

export type PaymentChartRange = {
  id: Resolvable<string | number>;
  paymentChartId: Resolvable<string | number>;
  from: Resolvable<number>;
  to: Resolvable<number>;
  fee: Resolvable<number>;
  zarvikServiceFee: Resolvable<Nullable<number>>;
  rate: Resolvable<number>;
};

export type AdvertisementCategory = {
  id: Resolvable<string | number>;
  categoryType: Resolvable<string>;
  description: Resolvable<string>;
  bannerType: Resolvable<string>;
  status: Resolvable<number>;
  advertisement: Resolvable<Nullable<Array<Advertisement>>>;
};

export type Advertisement = {
  id: Resolvable<string | number>;
  title: Resolvable<string>;
  description: Resolvable<string>;
  squareImage: Resolvable<string>;
  rectangleImage: Resolvable<string>;
  startDuration: Resolvable<string>;
  endDuration: Resolvable<string>;
  isHighlighted: Resolvable<boolean>;
  isPaid: Resolvable<boolean>;
};

export type PostSendMessageInput = {
  subject: string;
  message: string;
};

export type CheckLimitInput = {
  amount: number;
  mobileNumber?: string;
  action?: string;
};

export type WalletUsedLimits = {
  incoming: Resolvable<UsedLimits>;
  outgoing: Resolvable<UsedLimits>;
};

export type UsedLimits = {
  daily: Resolvable<number>;
  monthly: Resolvable<number>;
  annual: Resolvable<number>;
};

export type GetCashInsPaginateInput = {
  afterCursorId?: string;
};

export type GetFundTransferInput = {
  afterCursorId?: string;
};

export type GetCashOutOtcInput = {
  afterCursorId?: string;
};

export type GetMerchantPaymentsPaginateInput = {
  afterCursorId?: string;
};

export type GetMerchantSettlementsInput = {
  afterCursorId?: string;
};

export type CashInRecord = {
  id: Resolvable<string | number>;
  amount: Resolvable<number>;
  referenceNumber: Resolvable<string>;
  providerReferenceNumber?: Resolvable<Nullable<string>>;
  status: Resolvable<string>;
  accountId: Resolvable<string | number>;
  currencyId?: Resolvable<Nullable<string | number>>;
  cashInProviderId?: Resolvable<Nullable<string | number>>;
  fatherId?: Resolvable<Nullable<string | number>>;
  createdAt: Resolvable<string>;
  updatedAt?: Resolvable<Nullable<string>>;
  provider?: Resolvable<Nullable<CashInProvider>>;
  transaction?: Resolvable<Nullable<WalletTransaction>>;
  paymentMethod?: Resolvable<Nullable<string>>;
  cashInPartnerTypeId?: Resolvable<Nullable<string | number>>;
  cashInPartnerType?: Resolvable<Nullable<CashInPartnerType>>;
};

export type MerchantSettlement = {
  id: Resolvable<string | number>;
  refNo: Resolvable<string>;
  name: Resolvable<string>;
  phrase: Resolvable<string>;
  createdAt: Resolvable<string>;
  updatedAt?: Resolvable<Nullable<string>>;
  displayInfo?: Resolvable<Nullable<any>>;
};

export type CashInPage = {
  edges: Resolvable<Array<CashInEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type CashInEdge = {
  cursorId: Resolvable<string | number>;
  cursorCreatedAt: Resolvable<string>;
  node: Resolvable<CashInRecord>;
};

export type CashOutPage = {
  edges: Resolvable<Array<CashOutEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type CashOutEdge = {
  cursorId: Resolvable<string | number>;
  cursorCreatedAt: Resolvable<string>;
  node: Resolvable<CashOut>;
};

export type OtcCashOutPage = {
  edges: Resolvable<Array<OtcCashOutEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type OtcCashOutEdge = {
  node: Resolvable<OtcCashOut>;
};

export type MerchantPaymentPage = {
  edges: Resolvable<Array<MerchantPaymentEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type MerchantPaymentEdge = {
  node: Resolvable<MerchantPayment>;
};

export type MerchantSettlementPage = {
  edges: Resolvable<Array<MerchantSettlementEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type MerchantSettlementEdge = {
  node: Resolvable<MerchantSettlement>;
};

export type GetSettingLogTransactionsInput = {
  afterCursorId?: string;
  appServiceLogId: number;
};

export type SettingLogTransaction = {
  id: Resolvable<string | number>;
  createdAt: Resolvable<string>;
  amount: Resolvable<number>;
  zarvikwalletReferenceNo: Resolvable<Nullable<string>>;
  serviceReferenceNo: Resolvable<Nullable<string>>;
  name: Resolvable<string>;
  phrase: Resolvable<string>;
  details: Resolvable<Nullable<any>>;
};

export type SettingLogPage = {
  edges: Resolvable<Array<SettingLogEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type SettingLogEdge = {
  cursorId: Resolvable<string | number>;
  cursorCreatedAt: Resolvable<string>;
  node: Resolvable<SettingLogTransaction>;
};

export type Merchant = {
  id: Resolvable<string | number>;
  merchantCode: Resolvable<string>;
  merchantName: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  serviceFee: Resolvable<Nullable<number>>;
  paymentType: Resolvable<Nullable<number>>;
  wTax: Resolvable<Nullable<number>>;
};

export type MerchantBranch = {
  id: Resolvable<string | number>;
  merchantId: Resolvable<string | number>;
  merchant: Resolvable<Nullable<Merchant>>;
  branchCode: Resolvable<string>;
  branchName: Resolvable<string>;
  serviceFee: Resolvable<Nullable<number>>;
  wTax: Resolvable<Nullable<number>>;
};

export type MerchantTerminal = {
  id: Resolvable<string | number>;
  branchId: Resolvable<string | number>;
  terminalCode: Resolvable<string>;
  terminalName: Resolvable<string>;
  mobileNumber?: Resolvable<Nullable<string>>;
  email?: Resolvable<Nullable<string>>;
  qrCode: Resolvable<string>;
};

export type PostVerifyMerchantQrCodeInput = {
  qrCode: string;
};

export type MerchantCode = {
  status: Resolvable<number>;
  message?: Resolvable<Nullable<string>>;
  merchant?: Resolvable<Nullable<Merchant>>;
  branch?: Resolvable<Nullable<MerchantBranch>>;
  terminal?: Resolvable<Nullable<MerchantTerminal>>;
};

export type PostMerchantPaymentInput = {
  TPIN: string;
  qrCode: string;
  amount: number;
  serviceFee: number;
  note?: string;
};

export type MerchantPayment = {
  id: Resolvable<string | number>;
  createdAt: Resolvable<string>;
  amount: Resolvable<number>;
  serviceFee: Resolvable<Nullable<number>>;
  paymentType: Resolvable<Nullable<number>>;
  serviceFeeAmount: Resolvable<Nullable<number>>;
  transaction: Resolvable<WalletTransaction>;
};

export type RequestMoneyRecord = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  refNo: Resolvable<Nullable<string>>;
  destinationAccountId: Resolvable<string | number>;
  destinationPersonId: Resolvable<string | number>;
  destinationWalletId: Resolvable<string | number>;
  sourceAccountId: Resolvable<string | number>;
  sourcePersonId: Resolvable<string | number>;
  sourceWalletId: Resolvable<string | number>;
  destinationAccount: Resolvable<OtherAccount>;
  sourceAccount: Resolvable<OtherAccount>;
  destinationPerson: Resolvable<OtherPerson>;
  sourcePerson: Resolvable<OtherPerson>;
  amount: Resolvable<number>;
  destinationRemarks: Resolvable<Nullable<string>>;
  sourceRemarks: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  isViewed: Resolvable<number>;
  createdAt: Resolvable<string>;
  updatedAt: Resolvable<Nullable<string>>;
  transaction: Resolvable<Nullable<WalletTransaction>>;
};

export type GetRequestMoneyHistoryInput = {
  status?: number;
};

export type PostRequestMoneyInput = {
  sourceAccountId: string;
  amount: number;
  note?: string;
};

export type PostRequestApproveRequestMoneyInput = {
  requestMoneyId: string;
  amount: number;
};

export type PostApprovedRequestMoneyInput = {
  requestRequestMoneyId: string;
  OTP?: string;
  TPIN?: string;
};

export type PostDeniedRequestMoneyInput = {
  requestMoneyId: string;
  note?: string;
};

export type PatchDeleteRequestMoneyInput = {
  requestMoneyId: string;
};

export type CashOutPartner = {
  id: Resolvable<string | number>;
  procId?: Resolvable<Nullable<string>>;
  email?: Resolvable<Nullable<string>>;
  mobileNumber?: Resolvable<Nullable<string>>;
  name: Resolvable<string>;
  description: Resolvable<string>;
  logo?: Resolvable<Nullable<string>>;
  cashOutProvider?: Resolvable<Nullable<string | number>>;
  provider?: Resolvable<Nullable<CashOutProvider>>;
  maximumAmount: Resolvable<number>;
  type?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  validity?: Resolvable<Nullable<number>>;
  isHighlight: Resolvable<boolean>;
  category: Resolvable<number>;
  cashOutProviderFee: Resolvable<Array<CashOutPartnerFee>>;
  zarvikServiceFee?: Resolvable<Nullable<number>>;
  createdAt?: Resolvable<Nullable<string>>;
  updatedAt?: Resolvable<Nullable<string>>;
};

export type CashOutPartnerPage = {
  edges: Resolvable<Array<CashOutPartnerEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type CashOutPartnerEdge = {
  node: Resolvable<CashOutPartner>;
};

export type CashOutPartnerFee = {
  id: Resolvable<string | number>;
  cashOutProviderPartnerId: Resolvable<string | number>;
  amountFrom: Resolvable<number>;
  amountTo: Resolvable<number>;
  percentageFee: Resolvable<number>;
  amountFee: Resolvable<number>;
  zarvikServiceFee: Resolvable<number>;
  status: Resolvable<number>;
};

export type GetCashOutSearchProviderPartnersInput = {
  search: string;
  afterCursorId?: string;
  afterCursorName?: string;
};

export type PostInitializeOtcInput = {
  amount: number;
  cashOutProviderPartnerId: number;
  convenienceFee: number;
  serviceFee: number;
};

export type PostFinalizeOtcInput = {
  amount: number;
  cashOutProviderPartnerId: number;
  convenienceFee: number;
  serviceFee: number;
  note?: string;
  emailAddress?: string;
  validator: string;
  pinCode: string;
};

export type OtcCashOut = {
  id: Resolvable<string | number>;
  cashOutId: Resolvable<string | number>;
  cashOut?: Resolvable<Nullable<CashOut>>;
  cashOutProviderPartnerId?: Resolvable<Nullable<string | number>>;
  cashOutProviderPartner?: Resolvable<Nullable<CashOutPartner>>;
  status: Resolvable<number>;
  statusCode?: Resolvable<Nullable<string>>;
  providerReferenceNumber?: Resolvable<Nullable<string>>;
  emailAddress?: Resolvable<Nullable<string>>;
  purpose?: Resolvable<Nullable<string>>;
  requestDate?: Resolvable<Nullable<string>>;
  settledDate?: Resolvable<Nullable<string>>;
  validityEndDate?: Resolvable<Nullable<string>>;
  isClaim?: Resolvable<Nullable<boolean>>;
  claimedDate?: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
  updatedAt?: Resolvable<Nullable<string>>;
};

export type GetVerifyPinInput = {
  pinCode: string;
};

export type GetVerifyMPINInput = {
  mpinCode: string;
};

export type PostVerifyAccountTPINInput = {
  tpin: string;
};

export type VerifiedLogin = {
  verifiedToken: Resolvable<string>;
};

export type PatchPinCodeInput = {
  pinCode: string;
  oldTPIN?: string;
  otp?: string;
  deviceType: string;
  deviceName: string;
  deviceId: string;
};

export type PatchMPinCodeInput = {
  pinCode: string;
  oldMPIN?: string;
  otp?: string;
  deviceType: string;
  deviceName: string;
  deviceId: string;
};

export type VerifyForgotAndRecoverOTPInput = {
  OTPCode: string;
};

export type WalletQrCode = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  qrCode: Resolvable<string>;
  amount: Resolvable<number>;
  status: Resolvable<number>;
};

export type QrToken = {
  encryptedQRToken: Resolvable<string>;
};

export type PostGenerateQRCodeInput = {
  amount: number;
};

export type PostValidateQRCodeInput = {
  qrCode: string;
};

export type PostVerifyTransactionQrCodeInput = {
  encryptedQRToken: string;
};

export type ScannedCode = {
  action: Resolvable<string>;
  account?: Resolvable<Nullable<OtherAccount>>;
  QRInfo?: Resolvable<Nullable<any>>;
  merchant?: Resolvable<Nullable<Merchant>>;
  branch?: Resolvable<Nullable<MerchantBranch>>;
  terminal?: Resolvable<Nullable<MerchantTerminal>>;
};

export type WalletRecoveryQuestion = {
  id: Resolvable<string | number>;
  question: Resolvable<string>;
  status: Resolvable<number>;
  isDatepicker: Resolvable<boolean>;
  maxLength: Resolvable<Nullable<number>>;
};

export type WalletRecoveryAnswer = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  answer: Resolvable<string>;
  accountRecoveryQuestionId: Resolvable<string | number>;
  accountRecoveryQuestion: Resolvable<WalletRecoveryQuestion>;
  status: Resolvable<number>;
};

export type RecoveryAnswerInput = {
  accountRecoveryQuestionId: string;
  answer: string;
};

export type PostAccountRecoveryInput = {
  answers: Array<RecoveryAnswerInput>;
  OTPCode?: string;
};

export type PostVerifyAnswersInput = {
  answers: Array<string>;
};

export type GetAccountInput = {
  mobileNumber: string;
};

export type WalletRecipient = {
  id: Resolvable<string | number>;
  mobileNumber: Resolvable<string>;
  person: Resolvable<string>;
  selfieImage: Resolvable<Nullable<string>>;
};

export type PostRequestSendMoneyInput = {
  amount: number;
  destinationMobileNo: string;
  note?: string;
  emailAddress?: string;
  isScanQr?: boolean;
};

export type PostSendMoneyInput = {
  requestSendMoneyId: string;
  OTP?: string;
  TPIN?: string;
};

export type WalletTransfer = {
  id: Resolvable<string | number>;
  amount: Resolvable<number>;
  refNo: Resolvable<string>;
  status: Resolvable<number>;
  sourceWalletId: Resolvable<string | number>;
  destinationWalletId: Resolvable<string | number>;
  sourcePersonId: Resolvable<string | number>;
  destinationPersonId: Resolvable<string | number>;
  transactionTypeId: Resolvable<string | number>;
};

export type OtherAccount = {
  id: Resolvable<string | number>;
  mobileNumber: Resolvable<string>;
  status: Resolvable<number>;
  motherId: Resolvable<Nullable<string | number>>;
  person: Resolvable<OtherPerson>;
};

export type OtherPerson = {
  id: Resolvable<string | number>;
  firstName: Resolvable<string>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<string>;
  selfieImage: Resolvable<Nullable<string>>;
};

export type WalletSetting = {
  id: Resolvable<string | number>;
  description: Resolvable<string>;
  settingKey: Resolvable<string>;
  keyValue: Resolvable<string>;
  unit: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
};

export type WalletAppService = {
  id: Resolvable<string | number>;
  service: Resolvable<string>;
  displayName: Resolvable<string>;
  identifier: Resolvable<string>;
  isEnabled: Resolvable<boolean>;
  isEarlyAccess: Resolvable<boolean>;
  isMaintenance: Resolvable<boolean>;
};

export type WalletAppServiceLog = {
  id: Resolvable<string | number>;
  service: Resolvable<string>;
  displayName: Resolvable<string>;
  identifier: Resolvable<string>;
  isEnabled: Resolvable<boolean>;
  isEarlyAccess: Resolvable<boolean>;
  screenName: Resolvable<Nullable<string>>;
  type: Resolvable<string>;
};

export type Message = {
  message: Resolvable<string>;
};

export type PageInfo = {
  startCursorId?: Resolvable<Nullable<string | number>>;
  endCursorId?: Resolvable<Nullable<string | number>>;
  startCursorName?: Resolvable<Nullable<string>>;
  endCursorName?: Resolvable<Nullable<string>>;
  startCursorUpdatedAt?: Resolvable<Nullable<string>>;
  endCursorUpdatedAt?: Resolvable<Nullable<string>>;
  hasNextPage: Resolvable<boolean>;
};

export type TransferRequestResult = {
  message: Resolvable<string>;
  validator: Resolvable<string>;
  requestSendMoneyId?: Resolvable<Nullable<string | number>>;
  requestRequestMoneyId?: Resolvable<Nullable<string | number>>;
  requestBankTransferId?: Resolvable<Nullable<string | number>>;
  requestFundTransferId?: Resolvable<Nullable<string | number>>;
};

export type Created = {
  id: Resolvable<string | number>;
};

export type Outcome = {
  result: Resolvable<boolean>;
};

export type WalletTransaction = {
  id: Resolvable<string | number>;
  refNo: Resolvable<string>;
  name: Resolvable<string>;
  phrase: Resolvable<string>;
  transactionType: Resolvable<WalletTransactionType>;
  details?: Resolvable<Nullable<any>>;
  displayInfo?: Resolvable<Nullable<any>>;
  amount: Resolvable<number>;
  note?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  sourceWalletId?: Resolvable<Nullable<string | number>>;
  sourceAccountId?: Resolvable<Nullable<string | number>>;
  destinationWalletId?: Resolvable<Nullable<string | number>>;
  destinationAccountId?: Resolvable<Nullable<string | number>>;
  cashInId?: Resolvable<Nullable<string | number>>;
  cashOutId?: Resolvable<Nullable<string | number>>;
  createdAt: Resolvable<string>;
  externalName?: Resolvable<Nullable<string>>;
  externalPhrase?: Resolvable<Nullable<string>>;
  externalReferenceNumber?: Resolvable<Nullable<string>>;
  externalPayload?: Resolvable<Nullable<any>>;
  externalDetails?: Resolvable<Nullable<any>>;
  cashOut?: Resolvable<Nullable<WalletCashOut>>;
};

export type WalletTransactionType = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  key: Resolvable<string>;
  type: Resolvable<string>;
  isIncome: Resolvable<boolean>;
  isRefund: Resolvable<boolean>;
  isPayment: Resolvable<boolean>;
};

export type WalletCashOut = {
  provider: Resolvable<Nullable<WalletCashOutProvider>>;
};

export type WalletCashOutProvider = {
  name: Resolvable<string>;
  key: Resolvable<string>;
};

export type WalletTransactionPage = {
  edges: Resolvable<Array<WalletTransactionEdge>>;
  pageInfo: Resolvable<PageInfo>;
};

export type WalletTransactionEdge = {
  cursorId: Resolvable<string | number>;
  cursorCreatedAt: Resolvable<string>;
  node: Resolvable<WalletTransaction>;
};

export type WalletTransactions = {
  recentTransactions: Resolvable<Array<WalletTransaction>>;
  allTransactions: Resolvable<Array<WalletTransaction>>;
};

export type GetTransactionsPaginateInput = {
  afterCursorId?: string;
  isScanQr?: string;
};

export type GetEnterpriseTransactionsPaginateInput = {
  afterCursorId?: string;
  fatherName: string;
};

export type GetTransactionDetailsInput = {
  id: string;
};

export type MoneySource = {
  id: Resolvable<string | number>;
  description: Resolvable<string>;
};

export type IdentificationCard = {
  id: Resolvable<string | number>;
  isBackRequired: Resolvable<number>;
  name: Resolvable<string>;
};

export type PepQuestionnaireInput = {
  isPep?: string;
  pepPosition?: string;
  isFamilyPep?: string;
  familyPepPosition?: string;
  sourceOfIncomeId?: string;
  sourceOfIncome?: string;
  sourceOfWealthId?: string;
  sourceOfWealth?: string;
};

export type CallChannel = {
  id: Resolvable<string | number>;
  channelName: Resolvable<string>;
  logo: Resolvable<Nullable<string>>;
  contactDescription: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
};

export type VideoCallState = {
  hasVcs: Resolvable<boolean>;
  isPendingVcs: Resolvable<boolean>;
  request: Resolvable<Nullable<VideoCallRequest>>;
};

export type VideoCallRequest = {
  id: Resolvable<string | number>;
  accountId: Resolvable<string | number>;
  accountTypeId: Resolvable<number>;
  requestStatus: Resolvable<number>;
  videoCallContactDetails?: Resolvable<Nullable<string>>;
  callChannelId?: Resolvable<Nullable<string | number>>;
  preferredVcsDayMin?: Resolvable<Nullable<number>>;
  preferredVcsDayMax?: Resolvable<Nullable<number>>;
  preferredVcsTimeMin?: Resolvable<Nullable<string>>;
  preferredVcsTimeMax?: Resolvable<Nullable<string>>;
  callChannel?: Resolvable<Nullable<CallChannel>>;
};

export type PostFullyVerifiedUpgradeRequestInput = {
  accountTypeId: number;
  videoCallContactDetails?: string;
  callChannelId?: string;
  preferredVcsDayMin?: number;
  preferredVcsDayMax?: number;
  preferredVcsTimeMin?: string;
  preferredVcsTimeMax?: string;
};

export type EnterpriseUpgradeRequest = {
  id: Resolvable<string | number>;
  accountID: Resolvable<string | number>;
  businessPermitFile?: Resolvable<Nullable<string>>;
  dtiCrFile?: Resolvable<Nullable<string>>;
  birFile?: Resolvable<Nullable<string>>;
  barangayPermitFile?: Resolvable<Nullable<string>>;
  firstGovtIdFront?: Resolvable<Nullable<string>>;
  firstGovtIdBack?: Resolvable<Nullable<string>>;
  secondGovtIdFront?: Resolvable<Nullable<string>>;
  secondGovtIdBack?: Resolvable<Nullable<string>>;
  firstIdentificationCardId?: Resolvable<Nullable<string | number>>;
  secondIdentificationCardId?: Resolvable<Nullable<string | number>>;
  firstIDType?: Resolvable<Nullable<IdentificationCard>>;
  secondIDType?: Resolvable<Nullable<IdentificationCard>>;
  reasons?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  dateApproved?: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
  updatedAt?: Resolvable<Nullable<string>>;
};

export type PostEnterpriseUpgradeRequestInput = {
  businessPermitFile?: any;
  dtiCrFile?: any;
  birFile?: any;
  barangayPermitFile?: any;
  firstGovtIdFront?: any;
  firstGovtIdBack?: any;
  secondGovtIdFront?: any;
  secondGovtIdBack?: any;
  firstIdentificationCardId: number;
  secondIdentificationCardId: number;
  pepQuestionnaire?: PepQuestionnaireInput;
};

export type PatchEnterpriseUpgradeRequestInput = {
  id: string;
  businessPermitFile?: any;
  businessPermitFileName?: string;
  dtiCrFile?: any;
  dtiCrFileName?: string;
  birFile?: any;
  birFileName?: string;
  barangayPermitFile?: any;
  barangayPermitFileName?: string;
  firstGovtIdFront?: any;
  firstGovtIdFrontName?: string;
  firstGovtIdBack?: any;
  firstGovtIdBackName?: string;
  secondGovtIdFront?: any;
  secondGovtIdFrontName?: string;
  secondGovtIdBack?: any;
  secondGovtIdBackName?: string;
  firstIdentificationCardId: number;
  secondIdentificationCardId: number;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getMyAccount?: (args: {}, context: RequestContext) => Resolvable<WalletAccount>;
  getWallet?: (args: {}, context: RequestContext) => Resolvable<WalletBalance>;
  getAccountTypes?: (args: {}, context: RequestContext) => Resolvable<Array<WalletAccountType>>;
  getBankTransferFinalStatus?: (args: { input: GetBankTransferFinalStatusInput }, context: RequestContext) => Resolvable<CashOut>;
  getManualBankTransferServiceFee?: (args: {}, context: RequestContext) => Resolvable<ManualBankTransferFee>;
  getBanks?: (args: {}, context: RequestContext) => Resolvable<Array<WalletBank>>;
  getHighlightedBanks?: (args: {}, context: RequestContext) => Resolvable<Array<WalletBank>>;
  getBanksPaginate?: (args: { input: GetBanksPaginateInput }, context: RequestContext) => Resolvable<WalletBankPage>;
  getSearchBanksPaginate?: (args: { input: GetSearchBanksPaginateInput }, context: RequestContext) => Resolvable<WalletBankPage>;
  getBankAccounts?: (args: {}, context: RequestContext) => Resolvable<Array<WalletBankAccount>>;
  getBankAccountsPaginate?: (args: { input: GetBankAccountsPaginateInput }, context: RequestContext) => Resolvable<WalletBankAccountPage>;
  getSearchBankAccountPaginate?: (args: { input: getSearchBankAccountPaginateInput }, context: RequestContext) => Resolvable<WalletBankAccountPage>;
  getRegisteredBiometric?: (args: { input: GetRegisteredBiometricInput }, context: RequestContext) => Resolvable<Nullable<RegisteredBiometric>>;
  getVerifySignature?: (args: { input: GetVerifySignatureInput }, context: RequestContext) => Resolvable<VerifiedLogin>;
  getCashInProviders?: (args: {}, context: RequestContext) => Resolvable<Array<CashInProvider>>;
  getCashInPartnerTypes?: (args: {}, context: RequestContext) => Resolvable<Array<CashInPartnerType>>;
  getWalletRemainingCashIn?: (args: {}, context: RequestContext) => Resolvable<number>;
  getCashOutProviders?: (args: {}, context: RequestContext) => Resolvable<Array<CashOutProvider>>;
  getCashOutEnrollmentBdo?: (args: {}, context: RequestContext) => Resolvable<BdoEnrollment>;
  getBdoEnrollmentRecord?: (args: { input: GetBdoEnrollmentRecordInput }, context: RequestContext) => Resolvable<Nullable<BdoEnrollmentRecord>>;
  getBdoLinkOTP?: (args: { input: GetBdoLinkOTPInput }, context: RequestContext) => Resolvable<Message>;
  getCashOutEnrollmentGcash?: (args: {}, context: RequestContext) => Resolvable<GcashEnrollment>;
  getGcashEnrollmentRecord?: (args: { input: GetGcashEnrollmentRecordInput }, context: RequestContext) => Resolvable<Nullable<GcashEnrollmentRecord>>;
  getGcashLinkOTP?: (args: { input: GetGcashLinkOTPInput }, context: RequestContext) => Resolvable<Message>;
  getFavorites?: (args: {}, context: RequestContext) => Resolvable<Array<WalletFavorite>>;
  getFavoritesPaginate?: (args: { input: GetFavoritesPaginateInput }, context: RequestContext) => Resolvable<WalletFavoritePage>;
  getSearchFavorites?: (args: { input: GetSearchFavoritesInput }, context: RequestContext) => Resolvable<WalletFavoritePage>;
  getPaymentChartList?: (args: {}, context: RequestContext) => Resolvable<Array<PaymentChartSection>>;
  getAdvertisementCategories?: (args: {}, context: RequestContext) => Resolvable<Array<AdvertisementCategory>>;
  getAccountUsedLimits?: (args: {}, context: RequestContext) => Resolvable<WalletUsedLimits>;
  getCashInsPaginate?: (args: { input: GetCashInsPaginateInput }, context: RequestContext) => Resolvable<CashInPage>;
  getFundTransfer?: (args: { input: GetFundTransferInput }, context: RequestContext) => Resolvable<CashOutPage>;
  getCashOutOtc?: (args: { input: GetCashOutOtcInput }, context: RequestContext) => Resolvable<OtcCashOutPage>;
  getMerchantPaymentsPaginate?: (args: { input: GetMerchantPaymentsPaginateInput }, context: RequestContext) => Resolvable<MerchantPaymentPage>;
  getMerchantSettlements?: (args: { input: GetMerchantSettlementsInput }, context: RequestContext) => Resolvable<MerchantSettlementPage>;
  getSettingLogTransactions?: (args: { input: GetSettingLogTransactionsInput }, context: RequestContext) => Resolvable<SettingLogPage>;
  getRequestMoneyPendingReceived?: (args: {}, context: RequestContext) => Resolvable<Array<RequestMoneyRecord>>;
  getRequestMoneyPendingSent?: (args: {}, context: RequestContext) => Resolvable<Array<RequestMoneyRecord>>;
  getRequestMoneyHistory?: (args: { input: GetRequestMoneyHistoryInput }, context: RequestContext) => Resolvable<Array<RequestMoneyRecord>>;
  getCashOutProviderPartners?: (args: {}, context: RequestContext) => Resolvable<Array<CashOutPartner>>;
  getCashOutProviderPartnersHighlighted?: (args: {}, context: RequestContext) => Resolvable<Array<CashOutPartner>>;
  getCashOutSearchProviderPartners?: (args: { input: GetCashOutSearchProviderPartnersInput }, context: RequestContext) => Resolvable<CashOutPartnerPage>;
  verifyPinCode?: (args: { input: GetVerifyPinInput }, context: RequestContext) => Resolvable<boolean>;
  getVerifyMPIN?: (args: { input: GetVerifyMPINInput }, context: RequestContext) => Resolvable<VerifiedLogin>;
  getForgotAndRecoverOTPCode?: (args: {}, context: RequestContext) => Resolvable<Message>;
  verifyForgotAndRecoverOTP?: (args: { input: VerifyForgotAndRecoverOTPInput }, context: RequestContext) => Resolvable<Message>;
  getAccountQrCodes?: (args: {}, context: RequestContext) => Resolvable<Array<WalletQrCode>>;
  getAccountRecoveryQuestions?: (args: {}, context: RequestContext) => Resolvable<Array<WalletRecoveryQuestion>>;
  getAccountRecovery?: (args: {}, context: RequestContext) => Resolvable<Array<WalletRecoveryAnswer>>;
  getAccount?: (args: { input: GetAccountInput }, context: RequestContext) => Resolvable<WalletRecipient>;
  getGlobalSettings?: (args: {}, context: RequestContext) => Resolvable<Array<WalletSetting>>;
  getAppServices?: (args: {}, context: RequestContext) => Resolvable<Array<WalletAppService>>;
  getAppServiceLogs?: (args: {}, context: RequestContext) => Resolvable<Array<WalletAppServiceLog>>;
  getTransactionsPaginate?: (args: { input: GetTransactionsPaginateInput }, context: RequestContext) => Resolvable<WalletTransactionPage>;
  getSendMoneyTransactionsPaginate?: (args: { input: GetTransactionsPaginateInput }, context: RequestContext) => Resolvable<WalletTransactionPage>;
  getEnterpriseTransactionsPaginate?: (args: { input: GetEnterpriseTransactionsPaginateInput }, context: RequestContext) => Resolvable<WalletTransactionPage>;
  getTransactionDetails?: (args: { input: GetTransactionDetailsInput }, context: RequestContext) => Resolvable<WalletTransaction>;
  getTransactions?: (args: {}, context: RequestContext) => Resolvable<WalletTransactions>;
  getIDCards?: (args: {}, context: RequestContext) => Resolvable<Array<IdentificationCard>>;
  getSourceOfIncome?: (args: {}, context: RequestContext) => Resolvable<Array<MoneySource>>;
  getSourceOfWealth?: (args: {}, context: RequestContext) => Resolvable<Array<MoneySource>>;
  getCallChannels?: (args: {}, context: RequestContext) => Resolvable<Array<CallChannel>>;
  getCheckFullyVerifiedUpgradeRequest?: (args: {}, context: RequestContext) => Resolvable<VideoCallState>;
  getCheckPendingDisbursementAccount?: (args: {}, context: RequestContext) => Resolvable<Outcome>;
  getEnterpriseUpgradeRequest?: (args: {}, context: RequestContext) => Resolvable<Nullable<EnterpriseUpgradeRequest>>;
  patchNominatedBank?: (args: { input: PatchNominatedBankInput }, context: RequestContext) => Resolvable<NominatedBank>;
  initializeBankTransfer?: (args: { input: InitializeBankTransferInput }, context: RequestContext) => Resolvable<TransferRequestResult>;
  finalizeBankTransfer?: (args: { input: FinalizeBankTransferInput }, context: RequestContext) => Resolvable<CashOut>;
  postInitialManualBankTransfer?: (args: { input: PostInitialManualBankTransferInput }, context: RequestContext) => Resolvable<ManualBankTransferRequest>;
  postManualBankTransfer?: (args: { input: PostManualBankTransferInput }, context: RequestContext) => Resolvable<ManualBankTransfer>;
  postCashOutBankAccount?: (args: { input: PostCashOutBankAccountInput }, context: RequestContext) => Resolvable<Created>;
  patchCashOutBankAccount?: (args: { input: PatchCashOutBankAccountInput }, context: RequestContext) => Resolvable<Message>;
  patchRemoveAccount?: (args: { input: PatchRemoveAccountInput }, context: RequestContext) => Resolvable<Message>;
  postComputeConvenienceFee?: (args: { input: PostComputeConvenienceFeeInput }, context: RequestContext) => Resolvable<ConvenienceFee>;
  postRegisterBiometrics?: (args: { input: PostRegisterBiometricsInput }, context: RequestContext) => Resolvable<boolean>;
  postForceDisable?: (args: { input: PostForceDisableInput }, context: RequestContext) => Resolvable<boolean>;
  postComputeProcessingFee?: (args: { input: PostComputeProcessingFeeInput }, context: RequestContext) => Resolvable<ProcessingFee>;
  postRequestCashIn?: (args: {}, context: RequestContext) => Resolvable<boolean>;
  postCashInPayVornaRequest?: (args: { input: PostCashInPayVornaRequestInput }, context: RequestContext) => Resolvable<PayVornaRequest>;
  postRequestCashOut?: (args: { input: PostRequestCashOutInput }, context: RequestContext) => Resolvable<TransferRequestResult>;
  postCashOutBdo?: (args: { input: PostCashOutInput }, context: RequestContext) => Resolvable<CashOut>;
  postCashOut?: (args: { input: PostCashOutInput }, context: RequestContext) => Resolvable<CashOut>;
  postCashOutOtherBank?: (args: { input: PostCashOutInput }, context: RequestContext) => Resolvable<CashOut>;
  postCashOutEnrollmentBdo?: (args: { input: PostCashOutEnrollmentBdoInput }, context: RequestContext) => Resolvable<BdoEnrollmentRecord>;
  patchLinkBdoAccount?: (args: { input: PatchLinkBdoAccountInput }, context: RequestContext) => Resolvable<Message>;
  postCashOutEnrollmentGcash?: (args: { input: PostCashOutEnrollmentGcashInput }, context: RequestContext) => Resolvable<GcashEnrollmentRecord>;
  patchLinkAccount?: (args: { input: PatchLinkAccountInput }, context: RequestContext) => Resolvable<Message>;
  postFavoriteAccount?: (args: { input: PostFavoriteAccountInput }, context: RequestContext) => Resolvable<Created>;
  patchRemoveFavorite?: (args: { input: PatchRemoveFavoriteInput }, context: RequestContext) => Resolvable<boolean>;
  postSendMessage?: (args: { input: PostSendMessageInput }, context: RequestContext) => Resolvable<Message>;
  postCheckIncomingWalletLimit?: (args: { input: CheckLimitInput }, context: RequestContext) => Resolvable<Message>;
  postCheckOutgoingWalletLimit?: (args: { input: CheckLimitInput }, context: RequestContext) => Resolvable<Message>;
  postVerifyMerchantQrCode?: (args: { input: PostVerifyMerchantQrCodeInput }, context: RequestContext) => Resolvable<MerchantCode>;
  postRequestMerchantPayment?: (args: {}, context: RequestContext) => Resolvable<boolean>;
  postMerchantPayment?: (args: { input: PostMerchantPaymentInput }, context: RequestContext) => Resolvable<MerchantPayment>;
  postRequestMoney?: (args: { input: PostRequestMoneyInput }, context: RequestContext) => Resolvable<boolean>;
  postRequestApproveRequestMoney?: (args: { input: PostRequestApproveRequestMoneyInput }, context: RequestContext) => Resolvable<TransferRequestResult>;
  postApprovedRequestMoney?: (args: { input: PostApprovedRequestMoneyInput }, context: RequestContext) => Resolvable<WalletTransfer>;
  postDeniedRequestMoney?: (args: { input: PostDeniedRequestMoneyInput }, context: RequestContext) => Resolvable<boolean>;
  patchDeleteRequestMoney?: (args: { input: PatchDeleteRequestMoneyInput }, context: RequestContext) => Resolvable<Message>;
  postInitializeOtc?: (args: { input: PostInitializeOtcInput }, context: RequestContext) => Resolvable<TransferRequestResult>;
  postFinalizeOtc?: (args: { input: PostFinalizeOtcInput }, context: RequestContext) => Resolvable<OtcCashOut>;
  postVerifyAccountTPIN?: (args: { input: PostVerifyAccountTPINInput }, context: RequestContext) => Resolvable<boolean>;
  patchPinCode?: (args: { input: PatchPinCodeInput }, context: RequestContext) => Resolvable<boolean>;
  patchMPinCode?: (args: { input: PatchMPinCodeInput }, context: RequestContext) => Resolvable<boolean>;
  postGenerateAccountQrCode?: (args: {}, context: RequestContext) => Resolvable<QrToken>;
  postGenerateQRCode?: (args: { input: PostGenerateQRCodeInput }, context: RequestContext) => Resolvable<QrToken>;
  postValidateQRCode?: (args: { input: PostValidateQRCodeInput }, context: RequestContext) => Resolvable<ScannedCode>;
  postVerifyTransactionQrCode?: (args: { input: PostVerifyTransactionQrCodeInput }, context: RequestContext) => Resolvable<ScannedCode>;
  postRequestAccountRecoveryOTP?: (args: {}, context: RequestContext) => Resolvable<Message>;
  postAccountRecovery?: (args: { input: PostAccountRecoveryInput }, context: RequestContext) => Resolvable<boolean>;
  postVerifyAnswers?: (args: { input: PostVerifyAnswersInput }, context: RequestContext) => Resolvable<boolean>;
  patchRecoverAccount?: (args: {}, context: RequestContext) => Resolvable<Message>;
  postRequestSendMoney?: (args: { input: PostRequestSendMoneyInput }, context: RequestContext) => Resolvable<TransferRequestResult>;
  postSendMoney?: (args: { input: PostSendMoneyInput }, context: RequestContext) => Resolvable<WalletTransfer>;
  postFullyVerifiedUpgradeRequest?: (args: { input: PostFullyVerifiedUpgradeRequestInput }, context: RequestContext) => Resolvable<VideoCallRequest>;
  postEnterpriseUpgradeRequest?: (args: { input: PostEnterpriseUpgradeRequestInput }, context: RequestContext) => Resolvable<Created>;
  patchEnterpriseUpgradeRequest?: (args: { input: PatchEnterpriseUpgradeRequestInput }, context: RequestContext) => Resolvable<Outcome>;
};
