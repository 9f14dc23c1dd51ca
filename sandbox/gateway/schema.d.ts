// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type PolicyQuotation = {
  data: Resolvable<Nullable<QuotedPolicy>>;
  hash: Resolvable<Nullable<string>>;
};

export type QuotedPolicy = {
  createdAt?: Resolvable<Nullable<string>>;
  isActive?: Resolvable<Nullable<boolean>>;
  isCustomized?: Resolvable<Nullable<boolean>>;
  maxValue: Resolvable<number>;
  minValue: Resolvable<number>;
  policyName: Resolvable<string>;
  providerFee?: Resolvable<Nullable<number>>;
  providerId?: Resolvable<Nullable<string | number>>;
  serviceFee?: Resolvable<Nullable<number>>;
  status?: Resolvable<Nullable<number>>;
  updatedAt?: Resolvable<Nullable<string>>;
  insuranceFee: Resolvable<number>;
};

export type PolicyStatus = {
  success: Resolvable<number>;
  message: Resolvable<Nullable<string>>;
  policyStatus: Resolvable<Nullable<string>>;
};

export type InsurancePolicy = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  tuid: Resolvable<string | number>;
  createdAt?: Resolvable<Nullable<string>>;
  expiresAt?: Resolvable<Nullable<string>>;
  updatedAt?: Resolvable<Nullable<string>>;
  policyLimit?: Resolvable<Nullable<PolicyLimit>>;
  policyIgloo?: Resolvable<Nullable<InsurerPolicy>>;
  policyClaimIgloo?: Resolvable<Nullable<InsurerClaim>>;
  policyTimestamp?: Resolvable<Nullable<PolicyTimestamp>>;
  policyExternalId?: Resolvable<Nullable<InsuredDelivery>>;
};

export type PolicyLimit = {
  createdAt: Resolvable<Nullable<string>>;
  isActive: Resolvable<Nullable<boolean>>;
  isCustomize: Resolvable<Nullable<boolean>>;
  maxValue: Resolvable<Nullable<number>>;
  minValue: Resolvable<Nullable<number>>;
  policyName: Resolvable<Nullable<string>>;
  providerFee: Resolvable<Nullable<number>>;
  providerFeeType: Resolvable<Nullable<string>>;
  providerId: Resolvable<Nullable<string | number>>;
  serviceFee: Resolvable<Nullable<number>>;
  status: Resolvable<Nullable<number>>;
  updatedAt: Resolvable<Nullable<string>>;
};

export type InsurerPolicy = {
  enterpriseReferenceNumber?: Resolvable<Nullable<string>>;
  holderEmail?: Resolvable<Nullable<string>>;
  holderMobileNumber?: Resolvable<Nullable<string>>;
  holderName?: Resolvable<Nullable<string>>;
  itemDeliveredAt?: Resolvable<Nullable<string>>;
  itemName?: Resolvable<Nullable<string>>;
  itemOrderedAt?: Resolvable<Nullable<string>>;
  itemPickedUpAt?: Resolvable<Nullable<string>>;
  orderValue?: Resolvable<Nullable<number>>;
  policyNumber?: Resolvable<Nullable<string>>;
  policyStatus?: Resolvable<Nullable<string>>;
};

export type InsurerClaim = {
  approvedAmount: Resolvable<Nullable<number>>;
  approvedReimburseAmount: Resolvable<Nullable<number>>;
  approvedRemarks: Resolvable<Nullable<string>>;
  claimAmount: Resolvable<Nullable<number>>;
  claimReason: Resolvable<Nullable<string>>;
  claimType: Resolvable<Nullable<string>>;
  contactNumber: Resolvable<Nullable<string>>;
  customerStatus: Resolvable<Nullable<string>>;
  damageDescription: Resolvable<Nullable<string>>;
  damageGoods: Resolvable<Nullable<string>>;
  email: Resolvable<Nullable<string>>;
  iglooStatus: Resolvable<Nullable<string>>;
  incompleteReason: Resolvable<Nullable<string>>;
  incompleteReasonOthers: Resolvable<Nullable<string>>;
  itemDescription: Resolvable<Nullable<string>>;
  itemReceiveDate: Resolvable<Nullable<string>>;
  lossConfirmation: Resolvable<Nullable<string>>;
  pendingReason: Resolvable<Nullable<string>>;
  pendingReasonIgloo: Resolvable<Nullable<string>>;
  pendingReasonOthers: Resolvable<Nullable<string>>;
  policyClaimNumber: Resolvable<Nullable<string>>;
  purchaseInvoice: Resolvable<Nullable<string>>;
  recipientAddress: Resolvable<Nullable<string>>;
  rejectReason: Resolvable<Nullable<string>>;
  senderAddress: Resolvable<Nullable<string>>;
  senderName: Resolvable<Nullable<string>>;
  zarvikStatus: Resolvable<Nullable<string>>;
};

export type PolicyTimestamp = {
  approvedAt?: Resolvable<Nullable<string>>;
  cancelAt?: Resolvable<Nullable<string>>;
  claimedAt?: Resolvable<Nullable<string>>;
  completedAt?: Resolvable<Nullable<string>>;
  createdAt?: Resolvable<Nullable<string>>;
  expireAt?: Resolvable<Nullable<string>>;
  filedAt?: Resolvable<Nullable<string>>;
  issuedAt?: Resolvable<Nullable<boolean>>;
  processedAt?: Resolvable<Nullable<string>>;
  rejectedAt?: Resolvable<Nullable<string>>;
};

export type InsuredDelivery = {
  deliveryId: Resolvable<Nullable<string | number>>;
  deliveryRefNum: Resolvable<Nullable<string>>;
};

export type ClaimReceipt = {
  message: Resolvable<Nullable<string>>;
};

export type INSU_getPolicyQuotationInput = {
  amount: number;
};

export type INSU_getPolicyStatusInput = {
  currentDate: string;
  insuranceReferenceNumber: string;
};

export type INSU_getPoliciesInput = {
  tuid: string;
  referenceNumber?: string;
};

export type INSU_PolicyClaimCustomerInput = {
  insuranceReferenceNumber: string;
  policyHolderParticulars: PolicyHolderParticularsInput;
  claimDetails: ClaimDetailsInput;
  authorizedDocuments: AuthorizedDocumentsInput;
};

export type PolicyHolderParticularsInput = {
  senderName: string;
  itemReceivedDate: string;
  senderAddress: string;
  recipientAddress: string;
  contactNumber: string;
  email: string;
};

export type ClaimDetailsInput = {
  claimType: string;
  claimReason: string;
  itemDescription: string;
  damageDescription: string;
  claimAmount: number;
};

export type AuthorizedDocumentsInput = {
  damagedGoods?: string;
  purchaseInvoice?: string;
  lossConfirmation?: string;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  INSU_getPolicyQuotation?: (args: { input: INSU_getPolicyQuotationInput }, context: RequestContext) => Resolvable<PolicyQuotation>;
  INSU_getPolicyStatus?: (args: { input: INSU_getPolicyStatusInput }, context: RequestContext) => Resolvable<Nullable<PolicyStatus>>;
  INSU_getPolicies?: (args: { input: INSU_getPoliciesInput }, context: RequestContext) => Resolvable<Nullable<Array<InsurancePolicy>>>;
  INSU_PolicyClaimCustomer?: (args: { input: INSU_PolicyClaimCustomerInput }, context: RequestContext) => Resolvable<ClaimReceipt>;
};
