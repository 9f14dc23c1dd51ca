import { useShared } from '@/common/hooks/sharedValue';
import { isSameGate } from '@/common/places/distance';
import type { Coordinates } from '@/platform/map';
import { useAppSelector } from '@/store';
import type { FoodLocation, FoodReceiver } from '@/store/zarvikFood';
import { typedReceiver } from '../model/dropOff';

const EMPTY: FoodReceiver = { landmark: '', contactPerson: '', contactPersonNumber: '' };

/** Neighbours may have the same address. If theirs is saved too, the landmark of one is wrong for the other. */
function isSameDoor({ address, savedAddressId: id }: FoodLocation, other: Partial<FoodLocation>) {
  return address === other.address && (!id || !other.savedAddressId || id === other.savedAddressId);
}

/** The person who gets the food. `opening` is the place at which the map has opened. */
export function useReceiver(opening: FoodLocation, savedContact?: Partial<FoodReceiver>) {
  const { receiver, location } = useAppSelector((state) => state.zarvikFood);
  const typed = useShared(typedReceiver);
  const entered = typed && isSameDoor(opening, typed.place) ? typed.details : {};

  return {
    /**
     * The receiver if the pin is here. At another place that isn't saved, the confirmed person may be the same, but not
     * the landmark.
     */
    at(pin: Coordinates): FoodReceiver {
      const isHere = isSameGate(pin, opening);
      const isConfirmed = isHere && isSameDoor(opening, location);
      const landmark = (isConfirmed && receiver.landmark) || (isHere && opening.savedLandmark) || '';
      return { ...EMPTY, ...receiver, ...(isHere && !isConfirmed && savedContact), landmark, ...entered };
    },
    enter: (changes: Partial<FoodReceiver>) =>
      typedReceiver.set({ place: opening, details: { ...entered, ...changes } }),
  };
}
