import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { CARD_MARGIN } from '@/common/presets/billsload/kit';
import { SUPER_APP_THEME } from '@/common/theme/superApp';

const { COLOR, FONT_FAMILY, FONT_SIZE, SHADOW } = SUPER_APP_THEME;

interface CardProps {
  title: string;
  /** Leads to more than the card has room for. */
  onSeeAll?: () => void;
  children: ReactNode;
}

export function Card({ title, onSeeAll, children }: CardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {onSeeAll && (
          <Pressable
            onPress={onSeeAll}
            accessibilityRole="button"
            accessibilityLabel={`See All: ${title}`}
            style={styles.seeAll}
          >
            <Text style={styles.seeAllText}>See All</Text>
            <VectorIcon iconSet={ICON_SET.FontAwesome5} name="chevron-right" size={12} color={COLOR.ORANGE} />
          </Pressable>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...SHADOW,
    marginTop: 16,
    marginHorizontal: CARD_MARGIN,
    paddingBottom: 8,
    backgroundColor: COLOR.WHITE,
    borderRadius: 12,
  },
  head: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 16 },
  title: { fontFamily: FONT_FAMILY.BOLD, fontSize: FONT_SIZE.L },
  seeAll: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 16 },
  seeAllText: { color: COLOR.ORANGE },
});
