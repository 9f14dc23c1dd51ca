import { useEffect } from 'react';
import { useAppSelector } from '@/store';
import { restoreUserLocation } from '../model/location';

/** Undefined until the splash screen has read the account. */
export const useFoodUserId = () => useAppSelector((state) => state.zarvikFood.customerInfo.userId);

export const useFoodLocation = () => useAppSelector((state) => state.zarvikFood.location);

/** Restores the delivery place when the screen opens, and its contact if the place was confirmed. */
export function useUserLocation() {
  useEffect(() => {
    restoreUserLocation();
  }, []);
}
