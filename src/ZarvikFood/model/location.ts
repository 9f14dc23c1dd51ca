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
  const { id, place } = store.getState().superApp.defaultAddress ?? {};
  const { latitude, longitude } = place?.location ?? {};
  return { latitude, longitude, address: place?.formattedAddress, savedAddress: id };
}

const defaultLandmark = () => plainText(store.getState().superApp.defaultAddress?.landmark ?? '');

const isSamePlace = (one: Partial<FoodLocation>, other: Partial<FoodLocation>) =>
  one.address === other.address && one.latitude === other.latitude && one.longitude === other.longitude;

/** Notes the id of the default address if this is its place, so that the place can follow it. */
export function withSavedAddress(location: FoodLocation): FoodLocation {
  const home = defaultLocation();
  return isSamePlace(location, home) ? { ...location, savedAddress: home.savedAddress } : location;
}

/** Given when the default address, for which the drop-off was confirmed, has got another place since. */
function corrected({ mapInfo, details }: DropOff): DropOff | undefined {
  const home = { ...mapInfo, ...defaultLocation() };
  if (!mapInfo.savedAddress || mapInfo.savedAddress !== home.savedAddress || isSamePlace(mapInfo, home)) return;
  return { mapInfo: home, details: isSameGate(home, mapInfo) ? details : { ...details, landmark: defaultLandmark() } };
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
    const { receiver } = store.getState().zarvikFood;
    store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: defaultLocation() });
    store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: { ...receiver, landmark: defaultLandmark() } });
    return;
  }
  const moved = corrected(stored);
  if (moved) saveUserLocation(moved).catch(() => {});
  const { mapInfo, details } = moved ?? stored;
  store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: { ...mapInfo } });
  store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: { ...details } });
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
