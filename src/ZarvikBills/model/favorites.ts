import type { VariablesOf } from 'gql.tada';
import { GET_FAVORITE_BILLS, PATCH_REMOVE_FAVORITE_BILL, POST_FAVORITE_BILL } from '@/graphql/billsload/favorites';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';

type NewFavorite = NonNullable<VariablesOf<typeof POST_FAVORITE_BILL>['input']>;

const fetchFavorites = async () => (await client.request(GET_FAVORITE_BILLS, {}, 'no-cache')).getFavoriteBills;

/** The returned function saves a biller and its account values as a favorite, and resolves to the favorite's id. */
export function createFavoriteAdder() {
  return sendOnce(
    async (input: NewFavorite) =>
      (await client.request(POST_FAVORITE_BILL, { input })).postFavoriteBill.favoriteBill.id,
    async ({ billItemId, firstFieldValue, secondFieldValue }) =>
      (await fetchFavorites()).find(
        (favorite) =>
          favorite.billItemId === billItemId &&
          favorite.firstFieldValue === firstFieldValue &&
          favorite.secondFieldValue === secondFieldValue,
      )?.id,
  );
}

/** The returned function removes the favorite with this id. The service refuses to remove it twice. */
export function createFavoriteRemover() {
  return sendOnce(
    async (id: string) => {
      await client.request(PATCH_REMOVE_FAVORITE_BILL, { input: { id } });
      return true;
    },
    async (id) => (await fetchFavorites()).every((favorite) => favorite.id !== id) || undefined,
  );
}
