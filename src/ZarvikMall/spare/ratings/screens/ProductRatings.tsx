import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { MallIconSet } from '@/ZarvikMall/components/icons';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { Review } from '../components/reviews';
import { FILTERS } from '../model/sampleReviews';

export function ZarvikMallProductRatings() {
  useMallHeader('Ratings');
  const [filter, setFilter] = useState(0);
  return (
    <View style={styles.screen}>
      <SliderTab index={filter} onTabChange={setFilter} />
      <ScrollView>
        <Review data={FILTERS[filter]?.reviews ?? []} />
      </ScrollView>
    </View>
  );
}

function SliderTab({ index, onTabChange }: { index: number; onTabChange: (index: number) => void }) {
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {FILTERS.map(({ label, hasStar }, chip) => (
          <Pressable
            key={label}
            onPress={() => onTabChange(chip)}
            accessibilityRole="tab"
            aria-selected={chip === index}
            style={[styles.chip, chip === index && styles.selected]}
          >
            <Text style={{ color: chip === index ? MALL_COLOR.ORANGE : '#929191' }}>{label}</Text>
            {hasStar && <MallIconSet.FoIcon name="star" size={12} color={MALL_COLOR.STAR} />}
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  chips: { gap: 8, paddingHorizontal: 15, paddingVertical: 8 },
  chip: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: '#F8F8F8',
  },
  selected: { backgroundColor: MALL_COLOR.PALE_ORANGE },
});
