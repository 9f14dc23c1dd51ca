import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native';
import { StatusView } from '@/common/kit/StatusView';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import type { ListedOrder } from '@/graphql/food/orders';
import { page } from '../../components/parts';
import { useGetActivities } from '../../hooks/useGetActivities';
import { FoodImages } from '../../images';
import { FOOD_COLOR } from '../../theme';
import { OrderCard, PlaceholderCard } from './OrderCard';

interface OrderListProps {
  /** The states that it lists. */
  filter: string;
  /** With each further visit it begins again at the first page. */
  visit?: number;
  renderOrder?: (order: ListedOrder, previous?: ListedOrder) => ReactElement;
}

const renderCard = (order: ListedOrder) => <OrderCard data={order} />;

export function OrderList({ filter, visit = 0, renderOrder = renderCard }: OrderListProps) {
  const pages = useGetActivities(filter, 10);
  const reload = useEffectEvent(() => pages.loading || pages.reload());
  useEffect(() => {
    if (visit > 0) reload();
  }, [visit]);

  if (!pages.isLoaded && pages.error) return <SomethingWentWrong error={pages.error} onRefetch={pages.reload} />;
  if (!pages.isLoaded) {
    return (
      <View style={[page.white, styles.rows]}>
        <PlaceholderCard />
        <PlaceholderCard />
      </View>
    );
  }
  return (
    <FlatList
      data={pages.rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => renderOrder(item, pages.rows[index - 1])}
      style={page.white}
      contentContainerStyle={styles.rows}
      initialNumToRender={4}
      windowSize={7}
      onEndReached={pages.nextFailed ? undefined : pages.loadMore}
      onEndReachedThreshold={0.5}
      refreshControl={
        <RefreshControl refreshing={pages.refreshing} onRefresh={pages.refresh} colors={[FOOD_COLOR.orange]} />
      }
      ListFooterComponent={pages.loadingMore && pages.rows.length >= 10 ? <PlaceholderCard /> : null}
      ListEmptyComponent={
        <StatusView
          picture={FoodImages.empty_activities}
          title="No Orders"
          message="Go browse and order something you like!"
        />
      }
    />
  );
}

const styles = StyleSheet.create({ rows: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 14, overflow: 'hidden' } });
