import { GET_SHOPS } from '@/graphql/food/shops';
import { RADIUS } from '../model/constants';
import { positionOf } from '../model/location';
import { useFoodPages } from './useFoodPages';
import { useFoodLocation } from './useFoodStore';

export const NEAR_YOU = { id: 1, name: 'Near You' };
export const PROMOS = { id: 2, name: 'Promos' };

/** The restaurants around the delivery point. */
export function useNearbyShops(tabId: number, showsKept: boolean) {
  const location = useFoodLocation();
  return useFoodPages(GET_SHOPS, {
    input: { limit: 11, radius: RADIUS, ...positionOf(location), tabId, version: 2 },
    rowsOf: (data) => data.getShops,
    joinBy: (shop) => shop.id,
    showsKept,
    // Restaurants open and close.
    rereads: true,
    onError: (fault) => console.log('getShops', fault),
  });
}
