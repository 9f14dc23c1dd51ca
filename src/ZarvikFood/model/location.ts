import { store } from '@/store';
import type { FoodLocation } from '@/store/zarvikFood';
import { withinSession } from '@/utils/sessionLife';
import { type DropOff, getUserLocation } from './storage';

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
