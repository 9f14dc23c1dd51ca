import { GET_SHOPS } from '@/graphql/food/shops';
import { nearbyShops } from '../model/homeLists';
import { useFoodPages } from './useFoodPages';
import { useFoodLocation } from './useFoodStore';

/** The restaurants around the delivery point. */
export function useNearbyShops(tabId: number, showsKept: boolean) {
  const location = useFoodLocation();
  return useFoodPages(GET_SHOPS, {
    input: nearbyShops(location, tabId),
    rowsOf: (data) => data.getShops,
    joinBy: (shop) => shop.id,
    showsKept,
    // Restaurants open and close.
    rereads: true,
    onError: (fault) => console.log('getShops', fault),
  });
}
