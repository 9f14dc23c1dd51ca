import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_CATEGORIES_BY_LIMIT } from '@/graphql/food/categories';
import { GET_SHOPS } from '@/graphql/food/shops';
import { store } from '@/store';
import type { FoodLocation } from '@/store/zarvikFood';
import { RADIUS } from './constants';
import { positionOf } from './location';

export const NEAR_YOU = { id: 1, name: 'Near You' };
export const PROMOS = { id: 2, name: 'Promos' };

export const nearbyShops = (location: Partial<FoodLocation>, tabId: number) => ({
  limit: 11,
  radius: RADIUS,
  ...positionOf(location),
  tabId,
  version: 2,
});

export const categories = (filterSearch = 0) => ({ limit: 10, filterSearch });

/** Requests the home's first pages while the splash screen still shows. */
export function askHomeAhead() {
  const { location } = store.getState().zarvikFood;
  client.askAhead(GET_SHOPS, { input: { ...nearbyShops(location, NEAR_YOU.id), page: 0 } });
  client.askAhead(GET_CATEGORIES_BY_LIMIT, { input: { ...categories(), page: 0 } });
}
