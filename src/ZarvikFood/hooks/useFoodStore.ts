import { useEffect } from 'react';
import { useAppSelector } from '@/store';
import { restoreUserLocation } from '../model/location';

/** Nothing until the splash has read the account. */
export const useFoodUserId = () => useAppSelector((state) => state.zarvikFood.customerInfo.userId);

export const useFoodLocation = () => useAppSelector((state) => state.zarvikFood.location);

/** Restores the delivery point, and with a confirmed one its contact, once when the screen opens. */
export function useUserLocation() {
  useEffect(() => {
    restoreUserLocation();
  }, []);
}
