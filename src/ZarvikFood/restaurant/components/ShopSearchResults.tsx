import { memo } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { Divider } from '@/ZarvikFood/components/dividers';
import { EmptyResult } from '@/ZarvikFood/components/emptyStates';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { SkeletonRows } from '@/ZarvikFood/components/Skeleton';
import type { MenuTab } from '@/ZarvikFood/hooks/useShopQueries';
import { useMenuSearch } from '../hooks/useMenuSearch';
import { filterAvailableProducts } from '../model/availability';
import { ProductRow } from './ProductRow';

interface ShopSearchResultsProps {
  shopId: string;
  search: string;
  routes: MenuTab[];
  /** The height of the top bar. */
  top: number;
}

export const ShopSearchResults = memo(function ShopSearchResults({
  shopId,
  search,
  routes,
  top,
}: ShopSearchResultsProps) {
  const { bottom } = useSafeAreaInsets();
  const { products, searching, error, refetch } = useMenuSearch(shopId, search);
  return (
    <SectionList
      sections={filterAvailableProducts(products, routes)}
      keyExtractor={(product) => product.Id}
      renderItem={({ item }) => <ProductRow product={item} />}
      renderSectionHeader={({ section }) => (
        <>
          <FoodText mode="semibold" fontSize={18} style={styles.title} textProps={{ accessibilityRole: 'header' }}>
            {section.title}
          </FoodText>
          <Divider height={8} />
        </>
      )}
      renderSectionFooter={() => (
        <View style={styles.end}>
          <Divider height={8} />
        </View>
      )}
      stickySectionHeadersEnabled={false}
      ListEmptyComponent={
        searching ? (
          <SkeletonRows count={5} lineWidths={['40%', '80%', '30%']} />
        ) : error ? (
          <SomethingWentWrong error={error} onRefetch={refetch} />
        ) : (
          <EmptyResult />
        )
      }
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingTop: top + 16, paddingBottom: bottom }}
    />
  );
});

const styles = StyleSheet.create({ title: { paddingHorizontal: 16, paddingBottom: 12 }, end: { marginBottom: 15 } });
