import type { VariablesOf } from 'gql.tada';
import { GET_FAVORITE_BILLS, PATCH_REMOVE_FAVORITE_BILL, POST_FAVORITE_BILL } from '@/graphql/billsload/favorites';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';

type NewFavorite = NonNullable<VariablesOf<typeof POST_FAVORITE_BILL>['input']>;

const readFavorites = async () => (await client.request(GET_FAVORITE_BILLS, {}, 'no-cache')).getFavoriteBills;

/** Keeps a biller with what was entered, and gives the favourite's id. */
export function favoriteAdder() {
  return sendOnce(
    async (input: NewFavorite) =>
      (await client.request(POST_FAVORITE_BILL, { input })).postFavoriteBill.favoriteBill.id,
    async ({ billItemId, firstFieldValue, secondFieldValue }) =>
      (await readFavorites()).find(
        (favorite) =>
          favorite.billItemId === billItemId &&
          favorite.firstFieldValue === firstFieldValue &&
          favorite.secondFieldValue === secondFieldValue,
      )?.id,
  );
}

/** Lets go of the favourite with this id. The service refuses one that is gone. */
export function favoriteRemover() {
  return sendOnce(
    async (id: string) => {
      await client.request(PATCH_REMOVE_FAVORITE_BILL, { input: { id } });
      return true;
    },
    async (id) => (await readFavorites()).every((favorite) => favorite.id !== id) || undefined,
  );
}
