import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { itemCountText } from '@/ZarvikFood/model/shopTexts';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

interface CartBarProps {
  lineCount: number;
  total: string;
  /** The button. */
  children: ReactNode;
}

/** A bar at the lower edge of a menu, above the dishes. */
export function CartBar({ lineCount, total, children }: CartBarProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: 10 + bottom }]}>
      <View style={styles.amounts}>
        {[itemCountText(lineCount), total].map((text) => (
          <FoodText key={text} mode="semibold" fontSize={18} color={FOOD_COLOR.orange}>
            {text}
          </FoodText>
        ))}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 14,
    borderWidth: 1,
    borderTopWidth: 3,
    borderBottomWidth: 0,
    borderColor: FOOD_COLOR.orange,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: FOOD_COLOR.white,
  },
  amounts: { flexDirection: 'row', justifyContent: 'space-between' },
});
