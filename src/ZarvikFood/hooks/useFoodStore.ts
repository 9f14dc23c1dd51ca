import { useEffect } from 'react';
import { useAppSelector } from '@/store';
import { restoreUserLocation } from '../model/location';

/** Undefined until the splash screen has read the account. */
export const useFoodUserId = () => useAppSelector((state) => state.zarvikFood.customerInfo.userId);

export const useFoodLocation = () => useAppSelector((state) => state.zarvikFood.location);

/**
 * Restores the delivery place when the screen opens, and its contact if the place was confirmed. Does so again when the
 * default address is corrected on a page above.
 */
export function useUserLocation() {
  const defaultAddress = useAppSelector((state) => state.superApp.defaultAddress);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place is restored from the default address
  useEffect(() => {
    restoreUserLocation();
  }, [defaultAddress]);
}
