import { FlatList, StyleSheet } from 'react-native';
import { useRefocus } from '@/common/hooks/useRefocus';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { type FoundShop, GET_SHOP_BY_CATEGORY } from '@/graphql/food/shops';
import { NoRestaurant } from '../../components/emptyStates';
import { FoodSpinner } from '../../components/FoodSpinner';
import { Page } from '../../components/page';
import { TitleBar } from '../../components/TitleBar';
import { useEndOfList } from '../../hooks/useEndOfList';
import { useFoodPages } from '../../hooks/useFoodPages';
import { useFoodLocation } from '../../hooks/useFoodStore';
import { positionOf } from '../../model/location';
import { ShopRow } from '../components/ShopRow';

/** The restaurants of one category. */
export function ZarvikFoodShopCategories() {
  const navigation = useAppNavigation();
  const { id, categoryName } = useParams<'ZarvikFoodShopCategories'>().category;
  const pages = useFoodPages(GET_SHOP_BY_CATEGORY, {
    input: { ...positionOf(useFoodLocation()), category: { id, categoryName } },
    rowsOf: (data) => data.getShopByCategory,
    joinBy: (shop) => shop.id,
  });
  useRefocus(() => pages.loading || pages.reload());
  const open = (item: FoundShop) => navigation.navigate('ZarvikFoodShopOverview', { item });
  const answered = !pages.loading && (pages.isLoaded || pages.error);

  return (
    <Page>
      <TitleBar title={categoryName} />
      <FlatList
        data={pages.rows}
        renderItem={({ item }) => <ShopRow shop={item} look="category" onPress={open} />}
        ListEmptyComponent={
          answered ? (
            <NoRestaurant onOtherLocation={() => navigation.navigate('ZarvikFoodAddressDetails')} />
          ) : (
            <FoodSpinner isLoading isFlex />
          )
        }
        ListFooterComponent={<FoodSpinner isLoading={pages.loadingMore || pages.nextFailed} />}
        contentContainerStyle={styles.list}
        {...useEndOfList(pages, { stopsAtFailure: true })}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } });
