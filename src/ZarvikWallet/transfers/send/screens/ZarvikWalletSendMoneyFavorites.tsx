import { SearchablePages } from '@/common/lists/SearchablePages';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { useTask } from '@/graphql/useTask';
import { CheckIdleState } from '../../../foundation/components/CheckIdleState';
import { FAVORITES_LIST, PayeeRow } from '../../../foundation/components/lists';
import { Selfie } from '../../../foundation/components/payees';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import { useFavoriteToast } from '../../hooks/useFavoriteToast';
import { shortName } from '../../model/people';
import { askFavorites, removeFavorite } from '../model/favoritePages';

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
