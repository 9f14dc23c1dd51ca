import { useShared } from '@/common/hooks/sharedValue';
import { isSameGate } from '@/common/places/distance';
import { useAppSelector } from '@/store';
import type { FoodLocation, FoodReceiver } from '@/store/zarvikFood';
import { typedReceiver } from '../model/dropOff';

const EMPTY: FoodReceiver = { landmark: '', contactPerson: '', contactPersonNumber: '' };

/** Who gets the food, on a map that has opened at this place. */
export function useReceiver(opening: FoodLocation) {
  const { receiver, location } = useAppSelector((state) => state.zarvikFood);
  const typed = useShared(typedReceiver);
  const entered = typed?.place === opening.address ? typed.details : {};

  return {
    /** With the pin at this place. Whoever was confirmed may be the same there, but the landmark isn't. */
    at(pin: FoodLocation): FoodReceiver {
      const isConfirmed = opening.address === location.address && isSameGate(pin, opening);
      return { ...EMPTY, ...receiver, ...(!isConfirmed && { landmark: '' }), ...entered };
    },
    enter: (changes: Partial<FoodReceiver>) =>
      typedReceiver.set({ place: opening.address, details: { ...entered, ...changes } }),
  };
}
