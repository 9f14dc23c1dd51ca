import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';
import { GET_FAVORITES, POST_FAVORITE_ACCOUNT } from '@/graphql/wallet/favorites';

/** Creates the function that makes an account a favorite and returns the favorite's id. */
export function createFavoriteAdder() {
  return sendOnce(
    async (favoriteAccountId: string) =>
      (await client.request(POST_FAVORITE_ACCOUNT, { input: { favoriteAccountId } })).postFavoriteAccount.id,
    async (accountId) => {
      const { getFavorites } = await client.request(GET_FAVORITES, {}, 'no-cache');
      return getFavorites.find(({ favoriteAccount }) => favoriteAccount.id === accountId)?.id;
    },
  );
}
