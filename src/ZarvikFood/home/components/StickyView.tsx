import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { endOf, useListEnd } from '@/common/lists/useListEnd';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { CategoryList } from '@/ZarvikFood/components/CategoryList';
import { DeliverToHeader } from '@/ZarvikFood/components/DeliverToHeader';
import { NoRestaurant } from '@/ZarvikFood/components/emptyStates';
import { FoodSpinner } from '@/ZarvikFood/components/FoodSpinner';
import { FoodTabChips } from '@/ZarvikFood/components/FoodTabChips';
import { pullToRefresh } from '@/ZarvikFood/components/pullToRefresh';
import { useNearbyShops } from '@/ZarvikFood/hooks/useNearbyShops';
import { FoodImages } from '@/ZarvikFood/images';
import { NEAR_YOU, PROMOS } from '@/ZarvikFood/model/homeLists';
import { RestaurantList } from './RestaurantList';

const TABS = [NEAR_YOU, PROMOS];

const NO_PROMOS = {
  picture: FoodImages.empty_promos,
  title: 'No Promos Available',
  message: 'There are no restaurants with promos\navailable as of the moment.',
};

/** The part of the home that scrolls. Its tabs stay at the top. */
export function StickyView() {
  const [chosenTab, setChosenTab] = useState<typeof NEAR_YOU>();
  const activeTab = chosenTab ?? NEAR_YOU;
  const shops = useNearbyShops(activeTab.id, !chosenTab);
  const list = useRef<FlatList>(null);
  const scrollPosition = useRef({ offset: 0, headerHeight: 0 });
  const listEnd = useListEnd({ ...endOf(shops), threshold: 220 });

  function choose(tab: typeof NEAR_YOU) {
    // Shows the start of the new list, but keeps the tabs where the user has just pressed them.
    const { offset, headerHeight } = scrollPosition.current;
    if (offset > headerHeight) list.current?.scrollToOffset({ offset: headerHeight, animated: false });
    if (tab === activeTab) shops.reload();
    setChosenTab(tab);
  }

  return (
    <RestaurantList
      ref={list}
      activeTab={activeTab}
      pages={shops}
      ListHeaderComponent={
        <View
          onLayout={({ nativeEvent }) => {
            scrollPosition.current.headerHeight = nativeEvent.layout.height;
          }}
        >
          <DeliverToHeader />
          <CategoryList horizontal rightText="See all" homeRefreshing={shops.refreshing} />
        </View>
      }
      stickyRow={<FoodTabChips tabs={TABS} activeTab={activeTab} setActiveTab={choose} />}
      empty={
        shops.error ? (
          <SomethingWentWrong error={shops.error} onRefetch={shops.reload} />
        ) : !shops.isLoaded ? (
          <FoodSpinner isLoading style={styles.spinner} />
        ) : (
          <NoRestaurant {...(activeTab === PROMOS && NO_PROMOS)} offersOtherLocation />
        )
      }
      refreshControl={pullToRefresh(shops.refreshing, shops.refresh)}
      {...listEnd}
      onScroll={(event) => {
        scrollPosition.current.offset = event.nativeEvent.contentOffset.y;
        listEnd.onScroll(event);
      }}
    />
  );
}

const styles = StyleSheet.create({ spinner: { paddingVertical: 80 } });
