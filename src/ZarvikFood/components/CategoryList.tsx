import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { PagedRows } from '@/common/lists/usePagedRows';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { FoodCategory } from '@/graphql/food/categories';
import { useCategories } from '../hooks/useCategories';
import { useEndOfList } from '../hooks/useEndOfList';
import { FOOD_COLOR, scale } from '../theme';
import { CategoryItem, CategoryStrip, SectionTitle } from './categories';
import { FoodSpinner } from './FoodSpinner';
import { FoodText } from './FoodText';
import { pullToRefresh } from './page';

interface CategoryListProps {
  /** The first four side by side, in place of all of them in rows. */
  horizontal?: boolean;
  rightText?: string;
  filterSearch?: { id: number };
  /** The list is read again when this turns true. */
  homeRefreshing?: boolean;
}

export function CategoryList({ horizontal, rightText, filterSearch, homeRefreshing }: CategoryListProps) {
  const navigation = useAppNavigation();
  const pages = useCategories(filterSearch?.id ?? 0, 'nothingNew');
  const reload = useEffectEvent(pages.reload);
  useEffect(() => {
    if (homeRefreshing) reload();
  }, [homeRefreshing]);

  const waiting = !pages.isLoaded || Boolean(pages.error);
  const instead = waiting ? (
    <FoodSpinner isLoading />
  ) : (
    <FoodText color={FOOD_COLOR.gray} style={styles.nothing}>
      No result found
    </FoodText>
  );
  const rows = waiting ? [] : pages.rows;

  return (
    <>
      <SectionTitle
        title="Categories"
        link={rightText}
        onPress={() => navigation.navigate('ZarvikFoodCategoriesScreen')}
      />
      {horizontal ? (
        <View style={styles.strip}>{rows.length > 0 ? <CategoryStrip categories={rows} look="strip" /> : instead}</View>
      ) : (
        <Rows pages={{ ...pages, rows }} instead={instead} />
      )}
    </>
  );
}

function Rows({ pages, instead }: { pages: PagedRows<FoodCategory>; instead: ReactElement }) {
  return (
    <FlatList
      data={pages.rows}
      renderItem={({ item }) => <CategoryItem category={item} look="row" />}
      refreshControl={pullToRefresh(pages.refreshing, pages.refresh)}
      ListEmptyComponent={instead}
      ListFooterComponent={<FoodSpinner isLoading={pages.loadingMore} />}
      {...useEndOfList(pages)}
    />
  );
}

const styles = StyleSheet.create({
  strip: { minHeight: scale(55) + 28 },
  nothing: { textAlign: 'center', paddingVertical: 24 },
});
