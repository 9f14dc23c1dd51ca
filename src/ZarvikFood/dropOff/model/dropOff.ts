import { store } from '@/store';
import { type DropOff, saveUserLocation } from '../../model/storage';

/** The number is optional. */
export function isValidNumber(typed: string): boolean {
  const number = typed.replace(/[\s()]/g, '');
  return number === '' || /^9\d{9}$/.test(number);
}

/** Holds for the next order, and after a restart. */
export async function keepDropOff({ mapInfo, details }: DropOff) {
  await saveUserLocation({ mapInfo, details });
  store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: { ...mapInfo } });
  store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: { ...details } });
}
