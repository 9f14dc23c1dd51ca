// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type VoucherRecord = {
  hash: Resolvable<string>;
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  code: Resolvable<Nullable<string>>;
  description: Resolvable<Nullable<string>>;
  policies: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
  discountType: Resolvable<Nullable<string>>;
  discountValue: Resolvable<number>;
  useCost: Resolvable<Nullable<number>>;
  collectable: Resolvable<boolean>;
  collectCost: Resolvable<Nullable<number>>;
  collectCount: Resolvable<number>;
  dailyLimit: Resolvable<Nullable<number>>;
  lifetimeLimit: Resolvable<Nullable<number>>;
  dailyMaxCount: Resolvable<Nullable<number>>;
  lifetimeMaxCount: Resolvable<Nullable<number>>;
  isCash: Resolvable<Nullable<boolean>>;
  isCod: Resolvable<Nullable<boolean>>;
  isZarwa: Resolvable<Nullable<boolean>>;
  startAt: Resolvable<Nullable<string>>;
  endAt: Resolvable<Nullable<string>>;
  createdAt: Resolvable<Nullable<string>>;
  updatedAt: Resolvable<Nullable<string>>;
  voucherWallet: Resolvable<Nullable<VoucherWallet>>;
  details: Resolvable<Nullable<VoucherDetails>>;
  remainingVoucher: Resolvable<Nullable<RemainingVoucher>>;
};

export type VoucherWallet = {
  id: Resolvable<string | number>;
  remaining: Resolvable<number>;
  total: Resolvable<number>;
  status: Resolvable<Nullable<number>>;
  createdAt: Resolvable<Nullable<string>>;
  updatedAt: Resolvable<Nullable<string>>;
  voucherId: Resolvable<string | number>;
  zarvikUserId: Resolvable<Nullable<string | number>>;
  voucherTransactionId: Resolvable<Nullable<string | number>>;
};

export type VoucherDetails = {
  minAmount: Resolvable<Nullable<number>>;
};

export type RemainingVoucher = {
  dailyLimit: Resolvable<Nullable<number>>;
  lifetimeLimit: Resolvable<Nullable<number>>;
  dailyMaxCount: Resolvable<Nullable<number>>;
  lifetimeMaxCount: Resolvable<Nullable<number>>;
};

export type GetVouchersInput = {
  service: string;
};

export type GetSearchVoucherInput = {
  search: string;
  service?: string;
  type?: string;
};

export type GetVoucherInput = {
  id?: string;
  key?: string;
};

export type GetEnterpriseVoucherInput = {
  service: string;
  code: string;
  minSpend?: number;
};

export type PostCollectVoucherInput = {
  voucherId: string;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getVouchers?: (args: { input: GetVouchersInput }, context: RequestContext) => Resolvable<Array<VoucherRecord>>;
  getSearchVoucher?: (args: { input: GetSearchVoucherInput }, context: RequestContext) => Resolvable<Array<VoucherRecord>>;
  getVoucher?: (args: { input: GetVoucherInput }, context: RequestContext) => Resolvable<VoucherRecord>;
  getEnterpriseVoucher?: (args: { input: GetEnterpriseVoucherInput }, context: RequestContext) => Resolvable<VoucherRecord>;
  postCollectVoucher?: (args: { input: PostCollectVoucherInput }, context: RequestContext) => Resolvable<VoucherWallet>;
};
