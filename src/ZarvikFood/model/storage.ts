import type { FoundShop } from '@/graphql/food/shops';
import { getItem, removeItem, setItem, setItemOrFail } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';
import type { FoodLocation, FoodReceiver } from '@/store/zarvikFood';

// At the sign-out, all of these records are removed, except the one that hides the introduction.

/** The drop-off point that was confirmed on the map. */
export interface DropOff {
  mapInfo: FoodLocation;
  details: FoodReceiver;
}

/** Logs the message if the task fails, and passes the error on. */
async function withErrorLog<Result>(message: string, task: () => Promise<Result>): Promise<Result> {
  try {
    return await task();
  } catch (error) {
    console.log(message);
    throw error;
  }
}

export const saveUserLocation = (record: Partial<DropOff> = {}) =>
  withErrorLog('Error saving location.', async () => {
    if (Object.keys(record).length > 0) await setItemOrFail('CART_LOCATION', JSON.stringify(record));
  });

export const getUserLocation = () =>
  withErrorLog<unknown>('Error retrieving location.', async () =>
    JSON.parse((await getItem('CART_LOCATION')) ?? 'null'),
  );

export const clearUserLocation = () => removeItem('CART_LOCATION');

export const saveNewShopHistory = (list: FoundShop[] = []) =>
  withErrorLog('Error saving history.', async () => {
    if (list.length > 0) await setItem('SEARCH_HISTORY', JSON.stringify(list));
  });

export const getShopHistory = () => storedList<FoundShop>('SEARCH_HISTORY', (shop) => shop?.id && shop.shopname);

export const clearShopHistory = () =>
  withErrorLog('Error retrieving history list.', () => removeItem('SEARCH_HISTORY'));

export async function needsOnboarding(): Promise<boolean> {
  try {
    return Boolean(JSON.parse((await getItem('ZARVIKFOOD_ONBOARDING')) ?? 'true'));
  } catch {
    return true;
  }
}

export const markOnboardingSeen = () => setItem('ZARVIKFOOD_ONBOARDING', 'false');
