import { FlatList, RefreshControl } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import type { ShownDelivery } from '../model/delivery';
import { DeliveryCard } from './DeliveryCard';

interface DeliveryListProps<Item> {
  deliveries: readonly Item[];
  onOpen: (delivery: Item) => void;
  /** With it, whatever has moved on from this status says how far it is. */
  status?: number;
  /** With it, the list can be pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
}

export function DeliveryList<Item extends ShownDelivery>({
  deliveries,
  onOpen,
  status,
  onRefresh,
  refreshing = false,
}: DeliveryListProps<Item>) {
  return (
    <FlatList
      data={deliveries}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <DeliveryCard
          delivery={item}
          hasMovedOn={status !== undefined && item.status !== status}
          lastItem={index === deliveries.length - 1}
          onPress={() => onOpen(item)}
        />
      )}
      // A card is half a window high, and each is many views.
      initialNumToRender={3}
      maxToRenderPerBatch={3}
      windowSize={7}
      showsVerticalScrollIndicator={false}
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={onRefresh}
            colors={[COLOR.YELLOW]}
            tintColor={COLOR.YELLOW}
          />
        )
      }
    />
  );
}
