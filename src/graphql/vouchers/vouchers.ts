import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const VOUCHER_FIELDS = graphql(`
  fragment VoucherFields on VoucherRecord {
    hash
    id
    name
    code
    description
    policies
    status
    discountType
    discountValue
    useCost
    collectable
    collectCost
    collectCount
    dailyLimit
    lifetimeLimit
    dailyMaxCount
    lifetimeMaxCount
    isCash
    isCod
    isZarwa
    startAt
    endAt
    createdAt
    updatedAt
    voucherWallet {
      id
      remaining
      total
      status
      createdAt
      updatedAt
      voucherId
      zarvikUserId
      voucherTransactionId
    }
    details {
      minAmount
    }
    remainingVoucher {
      dailyLimit
      lifetimeLimit
      dailyMaxCount
      lifetimeMaxCount
    }
  }
`);

export type VoucherRecord = ResultOf<typeof VOUCHER_FIELDS>;

export const GET_VOUCHERS = graphql(
  `
    query getVouchers($input: GetVouchersInput!) {
      getVouchers(input: $input) {
        ...VoucherFields
      }
    }
  `,
  [VOUCHER_FIELDS],
);

export const GET_SEARCH_VOUCHER = graphql(
  `
    query getSearchVoucher($input: GetSearchVoucherInput) {
      getSearchVoucher(input: $input) {
        ...VoucherFields
      }
    }
  `,
  [VOUCHER_FIELDS],
);

export const GET_VOUCHER = graphql(
  `
    query getVoucher($input: GetVoucherInput) {
      getVoucher(input: $input) {
        ...VoucherFields
      }
    }
  `,
  [VOUCHER_FIELDS],
);

export const GET_ENTERPRISE_VOUCHER = graphql(
  `
    query getEnterpriseVoucher($input: GetEnterpriseVoucherInput!) {
      getEnterpriseVoucher(input: $input) {
        ...VoucherFields
      }
    }
  `,
  [VOUCHER_FIELDS],
);

export const POST_COLLECT_VOUCHER = graphql(`
  mutation postCollectVoucher($input: PostCollectVoucherInput) {
    postCollectVoucher(input: $input) {
      id
      remaining
      total
      status
      createdAt
      voucherId
      zarvikUserId
      voucherTransactionId
    }
  }
`);
