import { isSameGate, kilometresBetween } from '@/common/places/distance';
import type { TemporaryCartItem } from '@/graphql/food/cart';
import { store } from '@/store';
import type { FoodLocation } from '@/store/zarvikFood';
import { withinSession } from '@/utils/sessionLife';
import { RADIUS } from './constants';
import { plainText } from './receiver';
import { type DropOff, getUserLocation, saveUserLocation } from './storage';

export const CART_WARNING = 'You will lose the items in your cart if you change location. Proceed?';

function isDropOff(stored: unknown): stored is DropOff {
  return typeof stored === 'object' && stored !== null && Object.keys(stored).length === 2;
}

function defaultLocation(): Partial<FoodLocation> {
  const { id, place, landmark } = store.getState().superApp.defaultAddress ?? {};
  const { latitude, longitude } = place?.location ?? {};
  const savedLandmark = plainText(landmark ?? '');
  return { latitude, longitude, address: place?.formattedAddress, savedAddress: id, savedLandmark };
}

/** Notes the default address if this is its place, so that the drop-off can follow it. */
export function withSavedAddress(location: FoodLocation): FoodLocation {
  const home = { ...location, ...defaultLocation() };
  const isHome =
    location.address === home.address && location.latitude === home.latitude && location.longitude === home.longitude;
  return isHome ? home : location;
}

/** The drop-off with what was corrected in the default address since, if it was confirmed for that one. */
function corrected({ mapInfo, details }: DropOff): DropOff {
  const home = { ...mapInfo, ...defaultLocation() };
  if (!mapInfo.savedAddress || mapInfo.savedAddress !== home.savedAddress) return { mapInfo, details };
  const isSameDoor = mapInfo.savedLandmark === home.savedLandmark && isSameGate(home, mapInfo);
  return { mapInfo: home, details: isSameDoor ? details : { ...details, landmark: home.savedLandmark ?? '' } };
}

/** Stores the confirmed delivery place with its contact, or else the default address with its landmark. */
export async function restoreUserLocation(): Promise<void> {
  let stored: unknown;
  try {
    stored = await withinSession(getUserLocation());
  } catch {
    return; // The store keeps the place that it has.
  }
  if (!isDropOff(stored)) {
    const home = defaultLocation();
    const receiver = { ...store.getState().zarvikFood.receiver, landmark: home.savedLandmark };
    store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: home });
    store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: receiver });
    return;
  }
  const { mapInfo, details } = corrected(stored);
  // Another address may be the default one next time.
  saveUserLocation({ mapInfo, details }).catch(() => {});
  store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: mapInfo });
  store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: details });
}

/** The delivery place in the form that requests for restaurants need. */
export function positionOf({ latitude, longitude }: Partial<FoodLocation>) {
  return { userLongitude: longitude, userLatitude: latitude };
}

type Line = Pick<TemporaryCartItem, 'shopLatitude' | 'shopLongitude'>;

/**
 * Whether a cart has anything for the present delivery place. A cart for another place, perhaps from another phone,
 * stays as it is. The app only asks about it when somebody opens it.
 */
export const isForHere = (lines: readonly Line[]) =>
  lines.some((line) => isInReach(line, store.getState().zarvikFood.location));

/** Whether the restaurant of a cart's line is near enough to this place. True if the place isn't known. */
function isInReach({ shopLatitude, shopLongitude }: Line, { latitude, longitude }: Partial<FoodLocation>) {
  if (latitude == null || longitude == null) return true;
  const shop = { latitude: shopLatitude, longitude: shopLongitude };
  // The service calculates the distance a little differently.
  return kilometresBetween(shop, { latitude, longitude }) < RADIUS * 1.05;
}
