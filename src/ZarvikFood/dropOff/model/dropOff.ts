import { store } from '@/store';
import { type DropOff, saveUserLocation } from '../../model/storage';

/** Holds for the next order, and after a restart. */
export async function keepDropOff({ mapInfo, details }: DropOff) {
  await saveUserLocation({ mapInfo, details });
  store.dispatch({ type: 'SET_ZARVIKFOOD_LOCATION', payload: { ...mapInfo } });
  store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: { ...details } });
}
