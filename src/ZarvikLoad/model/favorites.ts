import {
  GET_SEARCH_LOAD_ITEMS,
  type LoadItem,
  PATCH_REMOVE_FAVORITE_LOAD,
  POST_FAVORITE_LOAD,
} from '@/graphql/billsload/load';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';

type Item = Pick<LoadItem, 'id' | 'name' | 'networkId' | 'favorite'>;

/** The returned function adds an item to the favorites or removes it, and resolves to its new state. */
export function createFavoriteToggler() {
  return sendOnce(
    async ({ id, favorite }: Item) => {
      const input = { loadItemId: id };
      await (favorite
        ? client.request(PATCH_REMOVE_FAVORITE_LOAD, { input })
        : client.request(POST_FAVORITE_LOAD, { input }));
      return { id, isFavorite: !favorite };
    },
    async ({ id, name, networkId, favorite }) => {
      const input = { networkId, searchKey: name };
      const { getSearchLoadItems: items } = await client.request(GET_SEARCH_LOAD_ITEMS, { input }, 'no-cache');
      const item = items.find((each) => each.id === id);
      const hasChanged = item && Boolean(item.favorite) !== Boolean(favorite);
      return hasChanged ? { id, isFavorite: !favorite } : undefined;
    },
  );
}
