import { Pressable, StyleSheet, View } from 'react-native';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import type { FoundShop } from '@/graphql/food/shops';
import { FoodText, ONE_LINE } from '@/ZarvikFood/components/FoodText';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

interface SearchHistoryProps {
  title?: string;
  history: FoundShop[];
  onChoose: (shopname: string) => void;
  onClear: () => void;
  /** If it is missing, entries can only be removed all at once. */
  onRemove?: (shop: FoundShop) => void;
}

export function SearchHistory({ title, history, onChoose, onClear, onRemove }: SearchHistoryProps) {
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <FoodText mode="semibold" color={FOOD_COLOR.orange} style={styles.title}>
          {title}
        </FoodText>
        <Pressable accessibilityRole="button" onPress={onClear} style={styles.touchable}>
          <FoodText color={FOOD_COLOR.orange}>Clear All</FoodText>
        </Pressable>
      </View>
      {history.map((shop) => (
        <View key={shop.id} style={[styles.row, styles.withBottomBorder]}>
          <Pressable
            accessibilityRole="button"
            onPress={() => onChoose(shop.shopname)}
            style={[styles.touchable, styles.title]}
          >
            <FoodText fontSize={14} textProps={ONE_LINE}>
              {shop.shopname}
            </FoodText>
          </Pressable>
          {onRemove && (
            <VectorIcon
              iconSet={ICON_SET.Ionicon}
              name="close"
              color={FOOD_COLOR.gray}
              onPress={() => onRemove(shop)}
              accessibilityLabel={`Remove ${shop.shopname}`}
            />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  withBottomBorder: { borderBottomWidth: 1, borderBottomColor: FOOD_COLOR.faintgray },
  title: { flex: 1 },
  touchable: { height: 46, justifyContent: 'center' },
});
