import { LOAD_ITEM } from '../load';
import { graphql } from '../tada';

export const GET_NETWORKS = graphql(`
  query {
    getNetworks {
      id
      name
      status
      createdAt
      updatedAt
      comRateId
    }
  }
`);

export const GET_NETWORK_LOAD_ITEMS = graphql(
  `
    query getNetworkLoadItems($input: GetNetworkLoadItemsInput) {
      getNetworkLoadItems(input: $input) {
        ...LoadItemFields
      }
    }
  `,
  [LOAD_ITEM],
);

export const GET_CHECK_FAVORITE_LOAD = graphql(`
  query getCheckFavoriteLoad($input: GetCheckFavoriteLoadInput!) {
    getCheckFavoriteLoad(input: $input) {
      title
      message
    }
  }
`);
