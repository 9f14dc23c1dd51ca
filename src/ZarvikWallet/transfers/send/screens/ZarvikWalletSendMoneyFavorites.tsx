import type { Position } from '@/common/lists/pager';
import { type PagesHandle, SearchablePages } from '@/common/lists/SearchablePages';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { CheckIdleState } from '@/common/wallet/CheckIdleState';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { useTask } from '@/graphql/useTask';
import { GET_FAVORITES_PAGINATE, GET_SEARCH_FAVORITES, PATCH_REMOVE_FAVORITE } from '@/graphql/wallet/favorites';
import { FAVORITES_LIST, PayeeRow } from '../../../foundation/components/lists';
import { Selfie } from '../../../foundation/components/payees';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import { afterUpdate, type Cursors, checkedPage } from '../../../foundation/model/rows';
import { useFavoriteToast } from '../../hooks/useFavoriteToast';
import { shortName } from '../../model/people';

export function ZarvikWalletSendMoneyFavorites() {
  const navigation = useAppNavigation();
  const { onSelectItem, onRefreshHomeFavorite } = useParams<'ZarvikWalletSendMoneyFavorites'>();
  const { toast, tellRemoved } = useFavoriteToast();
  useWalletHeader({ title: 'Favorites' });

  const [remove, isRemoving] = useTask(removeFavorite, {
    onCompleted() {
      onRefreshHomeFavorite?.();
      tellRemoved();
    },
    onError: useTellFailure(),
  });

  return (
    <CheckIdleState>
      <SearchablePages
        {...FAVORITES_LIST}
        ask={askFavorites}
        renderRow={({ node }, pages) => (
          <PayeeRow
            picture={<Selfie uri={node.favoriteAccount.person.selfieImage} size={45} />}
            title={shortName(node.favoriteAccount.person)}
            lines={[node.favoriteAccount.mobileNumber]}
            onPress={() => {
              onSelectItem(node);
              navigation.goBack();
            }}
            onRemove={() => remove(node.id, pages)}
          />
        )}
      />
      {toast}
      <AlertOverlay visible={isRemoving} />
    </CheckIdleState>
  );
}

async function askFavorites(search: string, position: Position<Cursors>) {
  const input = afterUpdate(position);
  const page = search
    ? (await CLIENT.request(GET_SEARCH_FAVORITES, { input: { search, ...input } })).getSearchFavorites
    : (await CLIENT.request(GET_FAVORITES_PAGINATE, { input })).getFavoritesPaginate;
  return checkedPage(page, position);
}

async function removeFavorite(id: string, pages: PagesHandle) {
  await CLIENT.request(PATCH_REMOVE_FAVORITE, { input: { id } });
  pages.remove(id);
  if (!pages.isSearching) pages.refresh();
}
