import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LoadingState, StaleNotice } from '@/common/kit/StaleNotice';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { empty_fave } from '@/common/presets/billsload/images';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT } from '@/common/theme/standard';

/** The texts of every list of favorites, for people and bank accounts. */
export const FAVORITES_LIST = {
  placeholder: 'Search Favorites',
  empty: {
    imageSrc: empty_fave,
    label: 'No Favorites',
    message: 'Fill out your details and save it for easier transactions.',
  },
  emptySearch: 'Try to search something similar',
};

/** Says that the favorites are still loading or have failed to load. The rest of the page works without them. */
export function FavoritesUnavailable(loadingState: LoadingState) {
  return <StaleNotice text="They can't be shown right now." {...loadingState} style={styles.unavailable} />;
}

interface PayeeRowProps {
  picture: ReactNode;
  title: string;
  lines?: string[];
  onPress: () => void;
  /** Adds a heart button that removes the row from the favorites. */
  onRemove?: () => void;
}

export function PayeeRow({ picture, title, lines = [], onPress, onRemove }: PayeeRowProps) {
  return (
    <View style={styles.row}>
      <ThrottledOpacity onPress={onPress} style={styles.payee}>
        {picture}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {title}
          </Text>
          {lines.map((line, index) => (
            <Text key={index} numberOfLines={1} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
      </ThrottledOpacity>
      {onRemove && (
        <VectorIcon
          iconSet={ICON_SET.Ionicon}
          name="heart"
          size={22}
          color={COLOR.ORANGE}
          onPress={onRemove}
          accessibilityLabel={`Remove ${title} from favorites`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  unavailable: { paddingHorizontal: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: COLOR.LIGHT,
  },
  payee: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: FONT.SEMI_BOLD, fontSize: 14 },
  line: { fontSize: 12, color: '#525252' },
});
