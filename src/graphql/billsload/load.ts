import type { ResultOf } from 'gql.tada';
import { COMMISSION_RATE } from './billers';
import { graphql } from './tada';

export const GET_LOAD_CATEGORIES = graphql(`
  query {
    getLoadCategories {
      id
      name
    }
  }
`);

export type LoadCategory = ResultOf<typeof GET_LOAD_CATEGORIES>['getLoadCategories'][number];

export const GET_LOAD_CATEGORY_NETWORKS = graphql(`
  query getLoadCategoryNetworks($input: GetLoadCategoryNetworksInput) {
    getLoadCategoryNetworks(input: $input) {
      id
      name
      loadCategoryId
      inputLengthId
      iconUrl
      inputLength {
        id
        name
        inputLength
        fieldPlaceholder
        fieldFormat
      }
    }
  }
`);

export type LoadNetwork = ResultOf<typeof GET_LOAD_CATEGORY_NETWORKS>['getLoadCategoryNetworks'][number];
export type NetworkInputLength = LoadNetwork['inputLength'];

export const GET_LOAD_VARIANTS = graphql(`
  query getLoadVariants($input: LoadVariantInput) {
    getLoadVariants(input: $input) {
      id
      name
      networkId
      status
      isActive
    }
  }
`);

export type LoadVariant = ResultOf<typeof GET_LOAD_VARIANTS>['getLoadVariants'][number];

export const LOAD_ITEM = graphql(
  `
    fragment LoadItemFields on LoadItem {
      id
      name
      amount
      descriptions
      comRateId
      termsAndConditions
      providerId
      networkId
      itemCode
      referralCommissionItemId
      planCode
      networkDetails {
        id
        name
        comRateId
      }
      favorite {
        id
        loadItemId
      }
      commissionRateDetails {
        ...CommissionRateFields
      }
    }
  `,
  [COMMISSION_RATE],
);

export type LoadItem = ResultOf<typeof LOAD_ITEM>;

export const GET_LOAD_ITEMS = graphql(
  `
    query getLoadItems($input: GetLoadItemsInput) {
      getLoadItems(input: $input) {
        ...LoadItemFields
      }
    }
  `,
  [LOAD_ITEM],
);

export const GET_SEARCH_LOAD_ITEMS = graphql(
  `
    query getSearchLoadItems($input: GetSearchLoadItemsInput) {
      getSearchLoadItems(input: $input) {
        ...LoadItemFields
      }
    }
  `,
  [LOAD_ITEM],
);

export const GET_FAVORITE_LOADS = graphql(
  `
    query getFavoriteLoads($input: GetFavoriteLoadsInput!) {
      getFavoriteLoads(input: $input) {
        ...LoadItemFields
      }
    }
  `,
  [LOAD_ITEM],
);

export const POST_FAVORITE_LOAD = graphql(`
  mutation postFavoriteLoad($input: FavoriteLoadInput) {
    postFavoriteLoad(input: $input) {
      status
      message
    }
  }
`);

export const PATCH_REMOVE_FAVORITE_LOAD = graphql(`
  mutation patchRemoveFavoriteLoad($input: FavoriteLoadInput) {
    patchRemoveFavoriteLoad(input: $input) {
      status
      message
    }
  }
`);

export const POST_CHECK_DISABLED_LOAD_ITEM = graphql(`
  mutation {
    postCheckDisabledLoadItems
  }
`);
