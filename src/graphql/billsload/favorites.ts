import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const FAVORITE_BILL_PAGE = graphql(`
  fragment FavoriteBillPageFields on FavoriteBillPage {
    edges {
      node {
        id
        billItemId
        billItem {
          id
          name
          descriptions
          logo
          firstFieldName
          secondFieldName
          itemCode
          billType {
            name
          }
        }
        firstFieldValue
        secondFieldValue
      }
    }
    pageInfo {
      startCursorId
      endCursorId
      startCursorUpdatedAt
      endCursorUpdatedAt
      startCursorName
      endCursorName
      hasNextPage
    }
  }
`);

export type FavoriteBillPage = ResultOf<typeof FAVORITE_BILL_PAGE>;
export type FavoriteBill = FavoriteBillPage['edges'][number]['node'];

export const GET_FAVORITES_BILLS_ITEMS = graphql(
  `
    query getFavoriteBillsPaginate($input: GetFavoriteBillsPaginateInput) {
      getFavoriteBillsPaginate(input: $input) {
        ...FavoriteBillPageFields
      }
    }
  `,
  [FAVORITE_BILL_PAGE],
);

export const GET_SEARCH_FAVORITE_BILLS = graphql(
  `
    query getSearchFavoriteBillsPaginate($input: GetSearchFavoriteBillsPaginateInput) {
      getSearchFavoriteBillsPaginate(input: $input) {
        ...FavoriteBillPageFields
      }
    }
  `,
  [FAVORITE_BILL_PAGE],
);

/** Returns all favorites: this query has no pages. */
export const GET_FAVORITE_BILLS = graphql(`
  query {
    getFavoriteBills {
      id
      billItemId
      billItem {
        descriptions
        logo
        itemCode
        billType {
          name
        }
      }
      firstFieldValue
      secondFieldValue
    }
  }
`);

export const PATCH_REMOVE_FAVORITE_BILL = graphql(`
  mutation patchRemoveFavoriteBill($input: PatchRemoveFavoriteBillInput) {
    patchRemoveFavoriteBill(input: $input) {
      message
    }
  }
`);

export const POST_FAVORITE_BILL = graphql(`
  mutation postFavoriteBill($input: PostFavoriteBillInput) {
    postFavoriteBill(input: $input) {
      favoriteBill {
        id
      }
      message
    }
  }
`);

export const POST_CHECK_IF_FAVORITE_EXIST = graphql(`
  mutation postCheckIfFavoriteExist($input: PostCheckIfFavoriteExistInput) {
    postCheckIfFavoriteExist(input: $input) {
      result
      message
    }
  }
`);
