import { kilometresBetween } from '@/common/places/distance';
import type { TemporaryCartItem } from '@/graphql/food/cart';
import { store } from '@/store';
import type { FoodLocation } from '@/store/zarvikFood';
import { withinSession } from '@/utils/sessionLife';
import { RADIUS } from './constants';
import { type DropOff, getUserLocation } from './storage';

export const CART_WARNING = 'You will lose the items in your cart if you change location. Proceed?';

function isDropOff(stored: unknown): stored is DropOff {
  return typeof stored === 'object' && stored !== null && Object.keys(stored).length === 2;
}

/** Brings the confirmed drop-off point and its contact into the store; without one, the default address. */
export async function restoreUserLocation(): Promise<void> {
  const place = store.getState().superApp.defaultAddress?.place;
  let stored: unknown;
  try {
    stored = await withinSession(getUserLocation());
  } catch {
    return; // The store keeps the place that it has.
  }
  if (isDropOff(stored)) {
    store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: { ...stored.mapInfo } });
    store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: { ...stored.details } });
    return;
  }
  const { latitude, longitude } = place?.location ?? {};
  store.dispatch({
    type: 'SET_ZARVIKFOOD_LOCATION',
    payload: { latitude, longitude, address: place?.formattedAddress },
  });
}

/** The delivery point as requests for restaurants name it. */
export function positionOf({ latitude, longitude }: Partial<FoodLocation>) {
  return { userLongitude: longitude, userLatitude: latitude };
}

type Line = Pick<TemporaryCartItem, 'shopLatitude' | 'shopLongitude'>;

/**
 * Whether a cart holds anything for the present delivery place. One that was filled for another place, perhaps on
 * another phone, is left alone until somebody opens it: then it asks.
 */
export const isForHere = (lines: readonly Line[]) =>
  lines.some((line) => isInReach(line, store.getState().zarvikFood.location));

/** Whether the restaurant of a cart's line would be found from this place. Nobody can tell of an unknown one. */
function isInReach({ shopLatitude, shopLongitude }: Line, { latitude, longitude }: Partial<FoodLocation>) {
  if (latitude == null || longitude == null) return true;
  const shop = { latitude: shopLatitude, longitude: shopLongitude };
  // The service reckons a little differently.
  return kilometresBetween(shop, { latitude, longitude }) < RADIUS * 1.05;
}
