import type { VariablesOf } from 'gql.tada';
import { GET_FAVORITES_BILLS_ITEMS, POST_FAVORITE_BILL } from '@/graphql/billsload/favorites';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';

type NewFavorite = NonNullable<VariablesOf<typeof POST_FAVORITE_BILL>['input']>;

/** Keeps a biller with what was entered, and gives the favourite's id. */
export function favoriteAdder() {
  return sendOnce(
    async (input: NewFavorite) =>
      (await client.request(POST_FAVORITE_BILL, { input })).postFavoriteBill.favoriteBill.id,
    async ({ billItemId, firstFieldValue, secondFieldValue }) => {
      // The newest stand on the first page.
      const { getFavoriteBillsPaginate } = await client.request(GET_FAVORITES_BILLS_ITEMS, { input: {} });
      return getFavoriteBillsPaginate.edges.find(
        ({ node }) =>
          node.billItemId === billItemId &&
          node.firstFieldValue === firstFieldValue &&
          node.secondFieldValue === secondFieldValue,
      )?.node.id;
    },
  );
}
