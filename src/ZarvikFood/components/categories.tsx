import { Pressable, StyleSheet, View } from 'react-native';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { FoodCategory } from '@/graphql/food/categories';
import { FoodImages } from '../images';
import { FOOD_COLOR, getDeviceWidth, scale } from '../theme';
import { FoodText, ONE_LINE } from './FoodText';
import { ProgressiveImage } from './ProgressiveImage';

const COLUMN_WIDTH = (getDeviceWidth - 40 - 3 * 11) / 4;

const VARIANTS = {
  strip: { picture: { width: COLUMN_WIDTH, height: scale(55) }, mode: 'bold', lines: 1 },
  tile: { picture: { width: COLUMN_WIDTH, height: scale(70) }, mode: 'regular', lines: undefined },
  row: { picture: { width: 70, height: 70 }, mode: 'bold', lines: 1 },
} as const;

/** Opens the category's restaurants. */
export function CategoryItem({ category, variant }: { category: FoodCategory; variant: keyof typeof VARIANTS }) {
  const navigation = useAppNavigation();
  const { picture, mode, lines } = VARIANTS[variant];
  const isRow = variant === 'row';
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('ZarvikFoodShopCategories', { category })}
      style={isRow ? styles.row : styles.column}
    >
      <ProgressiveImage
        source={category.filename}
        placeholder={FoodImages.fastfood}
        style={[styles.picture, picture]}
      />
      <FoodText
        mode={mode}
        fontSize={isRow ? 14 : 11}
        style={isRow ? styles.fill : styles.centeredName}
        textProps={{ numberOfLines: lines }}
      >
        {category.categoryName}
      </FoodText>
    </Pressable>
  );
}

/** Shows the first four categories, which fill the row. */
export function CategoryStrip({ categories, variant }: { categories: FoodCategory[]; variant: 'strip' | 'tile' }) {
  return (
    <View style={styles.strip}>
      {categories.slice(0, 4).map((category) => (
        <CategoryItem key={category.id} category={category} variant={variant} />
      ))}
    </View>
  );
}

interface SectionTitleProps {
  title: string;
  link?: string;
  onPress?: () => void;
  /** The style of the second home: semibold, and with a chevron after the link. */
  isNewer?: boolean;
}

export function SectionTitle({ title, link, onPress, isNewer }: SectionTitleProps) {
  return (
    <View style={styles.title}>
      <FoodText
        mode={isNewer ? 'semibold' : 'bold'}
        fontSize={15}
        style={styles.fill}
        textProps={{ ...ONE_LINE, accessibilityRole: 'header' }}
      >
        {title}
      </FoodText>
      {link ? (
        <Pressable accessibilityRole="button" onPress={onPress} style={styles.link}>
          <FoodText color={FOOD_COLOR.orange}>{link}</FoodText>
          {isNewer && (
            <VectorIcon iconSet={ICON_SET.Ionicon} name="chevron-forward" size={15} color={FOOD_COLOR.orange} />
          )}
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 11, paddingHorizontal: 20 },
  column: { width: COLUMN_WIDTH, gap: 6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 20,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: FOOD_COLOR.faintgray,
  },
  picture: { borderRadius: 10 },
  centeredName: { textAlign: 'center' },
  fill: { flex: 1 },
  title: { height: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  link: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 2, paddingLeft: 16 },
});
