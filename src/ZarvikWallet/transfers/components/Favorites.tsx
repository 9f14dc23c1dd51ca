import { memo, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwipeRow } from '@/common/kit/SwipeRow';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { Separator } from '@/common/presets/wallet/status';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import type { WalletFavorite } from '@/graphql/wallet/favorites';
import { fullName } from '@/utils/fullName';
import { useNewest } from '@/utils/useNewest';
import { UnknownFavorites } from '../../foundation/components/lists';
import { useFavorites } from '../hooks/FavoritesContext';

export function Favorites({ setMobileNo }: { setMobileNo: (number: string) => void }) {
  const { favorites, reading, removeFromList } = useFavorites();
  const newest = useNewest({ setMobileNo, removeFromList });
  /** Close the rows that were swiped open, as each choice does. */
  const closings = useRef(new Set<() => void>()).current;
  const choose = useCallback(
    ({ favoriteAccount }: WalletFavorite) => {
      for (const close of closings) close();
      closings.clear();
      newest.current.setMobileNo(favoriteAccount.mobileNumber);
    },
    [newest, closings],
  );
  const remove = useCallback((favorite: WalletFavorite) => newest.current.removeFromList(favorite), [newest]);
  const noteOpen = useCallback((close: () => void) => closings.add(close), [closings]);
  if (favorites?.length === 0) return null;

  return (
    <View>
      <Text accessibilityRole="header" style={styles.heading}>
        Favorites
      </Text>
      <Separator />
      {!favorites && <UnknownFavorites {...reading} />}
      {favorites?.map((favorite) => (
        <FavoriteRow key={favorite.id} favorite={favorite} onChoose={choose} onRemove={remove} onOpen={noteOpen} />
      ))}
    </View>
  );
}

interface FavoriteRowProps {
  favorite: WalletFavorite;
  onChoose: (favorite: WalletFavorite) => void;
  onRemove: (favorite: WalletFavorite) => void;
  onOpen: (close: () => void) => void;
}

/** There may be hundreds, below fields that are drawn anew with every key. */
const FavoriteRow = memo(function FavoriteRow({ favorite, onChoose, onRemove, onOpen }: FavoriteRowProps) {
  const { person, mobileNumber } = favorite.favoriteAccount;
  const trash = () => (
    <ThrottledOpacity onPress={() => onRemove(favorite)} accessibilityLabel="Remove" style={styles.trash}>
      <VectorIcon iconSet={ICON_SET.Ionicon} name="trash" size={20} color={COLOR.WHITE} />
    </ThrottledOpacity>
  );
  return (
    <SwipeRow actionsWidth={75} actions={trash} onOpen={onOpen}>
      <View style={styles.row}>
        <ThrottledOpacity onPress={() => onChoose(favorite)} style={styles.person}>
          <Text numberOfLines={1} style={styles.name}>
            {fullName(person)}
          </Text>
          <Text style={styles.number}>{mobileNumber}</Text>
        </ThrottledOpacity>
      </View>
    </SwipeRow>
  );
});

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 16, paddingBottom: 8, fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  row: { borderBottomWidth: 1, borderBottomColor: COLOR.LIGHT, backgroundColor: COLOR.WHITE },
  person: { gap: 2, paddingHorizontal: 16, paddingVertical: 10 },
  name: { fontFamily: FONT.BOLD },
  number: { fontSize: 12, color: COLOR.DARK },
  trash: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.RED },
});
