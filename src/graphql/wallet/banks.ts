import type { ResultOf } from 'gql.tada';
import { PAGE_INFO } from './fields';
import { graphql } from './tada';

const BANK = graphql(`
  fragment WalletBankFields on WalletBank {
    id
    name
    image
    isHighlight
  }
`);

export type WalletBank = ResultOf<typeof BANK>;

const BANK_ACCOUNT = graphql(
  `
    fragment WalletBankAccountFields on WalletBankAccount {
      id
      accountName
      accountNumber
      nickName
      address
      type
      accountId
      cashOutBankId
      bank {
        ...WalletBankFields
      }
    }
  `,
  [BANK],
);

export type WalletBankAccount = ResultOf<typeof BANK_ACCOUNT>;

export const GET_HIGHLIGHTED_BANKS = graphql(
  `
    query {
      getHighlightedBanks {
        ...WalletBankFields
      }
    }
  `,
  [BANK],
);

export const GET_BANKS_PAGINATE = graphql(
  `
    query getBanksPaginate($input: GetBanksPaginateInput) {
      getBanksPaginate(input: $input) {
        edges {
          node {
            ...WalletBankFields
          }
        }
        pageInfo {
          ...PageInfoFields
          startCursorName
          endCursorName
        }
      }
    }
  `,
  [BANK, PAGE_INFO],
);

export const GET_SEARCH_BANKS_PAGINATE = graphql(
  `
    query getSearchBanksPaginate($input: GetSearchBanksPaginateInput) {
      getSearchBanksPaginate(input: $input) {
        edges {
          node {
            ...WalletBankFields
          }
        }
        pageInfo {
          ...PageInfoFields
          startCursorName
          endCursorName
        }
      }
    }
  `,
  [BANK, PAGE_INFO],
);

export const GET_BANKS = graphql(`
  query {
    getBanks {
      id
      name
      status
      image
    }
  }
`);

export type ListedBank = ResultOf<typeof GET_BANKS>['getBanks'][number];

export const GET_BANK_ACCOUNTS_PAGINATE = graphql(
  `
    query getBankAccountsPaginate($input: GetBankAccountsPaginateInput) {
      getBankAccountsPaginate(input: $input) {
        edges {
          node {
            ...WalletBankAccountFields
          }
        }
        pageInfo {
          ...PageInfoFields
          startCursorUpdatedAt
          endCursorUpdatedAt
        }
      }
    }
  `,
  [BANK_ACCOUNT, PAGE_INFO],
);

export const GET_SEARCH_BANK_ACCOUNT_PAGINATE = graphql(
  `
    query getSearchBankAccountPaginate($input: getSearchBankAccountPaginateInput) {
      getSearchBankAccountPaginate(input: $input) {
        edges {
          node {
            ...WalletBankAccountFields
          }
        }
        pageInfo {
          ...PageInfoFields
          startCursorName
          endCursorName
        }
      }
    }
  `,
  [BANK_ACCOUNT, PAGE_INFO],
);

export const GET_BANK_ACCOUNTS = graphql(`
  query {
    getBankAccounts {
      id
      accountName
      accountNumber
      nickName
      address
      status
      type
      accountId
      bank {
        id
        name
      }
    }
  }
`);

export type SavedBankAccount = ResultOf<typeof GET_BANK_ACCOUNTS>['getBankAccounts'][number];

export const POST_CASH_OUT_BANK_ACCOUNT = graphql(`
  mutation postCashOutBankAccount($input: PostCashOutBankAccountInput) {
    postCashOutBankAccount(input: $input) {
      id
    }
  }
`);

export const PATCH_REMOVE_ACCOUNT = graphql(`
  mutation patchRemoveAccount($input: PatchRemoveAccountInput) {
    patchRemoveAccount(input: $input) {
      message
    }
  }
`);

export const POST_COMPUTE_CONVENIENCE_FEE = graphql(`
  mutation postComputeConvenienceFee($input: PostComputeConvenienceFeeInput) {
    postComputeConvenienceFee(input: $input) {
      providerServiceFee
      systemServiceFee
      type
    }
  }
`);
