import type { ResultOf } from 'gql.tada';
import { PAGE_INFO } from './fields';
import { graphql } from './tada';

const FAVORITE = graphql(`
  fragment WalletFavoriteFields on WalletFavorite {
    id
    accountId
    favoriteAccount {
      id
      mobileNumber
      person {
        firstName
        lastName
        selfieImage
      }
    }
  }
`);

export type WalletFavorite = ResultOf<typeof FAVORITE>;

export const GET_FAVORITES = graphql(
  `
    query {
      getFavorites {
        ...WalletFavoriteFields
        status
      }
    }
  `,
  [FAVORITE],
);

export const GET_FAVORITES_PAGINATE = graphql(
  `
    query getFavoritesPaginate($input: GetFavoritesPaginateInput) {
      getFavoritesPaginate(input: $input) {
        edges {
          node {
            ...WalletFavoriteFields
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
  [FAVORITE, PAGE_INFO],
);

export const GET_SEARCH_FAVORITES = graphql(
  `
    query getSearchFavorites($input: GetSearchFavoritesInput) {
      getSearchFavorites(input: $input) {
        edges {
          node {
            ...WalletFavoriteFields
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
  [FAVORITE, PAGE_INFO],
);

export const POST_FAVORITE_ACCOUNT = graphql(`
  mutation postFavoriteAccount($input: PostFavoriteAccountInput) {
    postFavoriteAccount(input: $input) {
      id
    }
  }
`);

export const PATCH_REMOVE_FAVORITE = graphql(`
  mutation patchRemoveFavorite($input: PatchRemoveFavoriteInput) {
    patchRemoveFavorite(input: $input)
  }
`);
