import { onError } from '@/common/errors/errorAlerts';
import { usePinMap } from '@/common/places/usePinMap';
import { MAP_DELTA } from '@/common/theme/standard';
import { ZARVIK_QUOTATION_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_PLACE_BY_LOCATION } from '@/graphql/quotation/places';
import type { Coordinates } from '@/platform/map';
import { type Stop, setStop } from '@/ride/shared/model/bookingState';
import { useAppSelector } from '@/store';
import type { RidePlace } from '@/store/zarvikGo';

/**
 * Sets the pick-up or the destination to the place under a map's pin. Without a `center`, there is no map. If the stop
 * has no place yet, `confirm` looks up the place under the pin, even if the map hasn't moved.
 */
export function usePinnedStop(stop: Stop, center: Coordinates | undefined) {
  return usePinMap<RidePlace | undefined>({
    region: center && { ...center, ...MAP_DELTA.LOW },
    place: undefined,
    isPlaceUnknown: useAppSelector(({ zarvikGo }) => !(stop === 'P' ? zarvikGo.origin : zarvikGo.destination)),
    async find({ latitude, longitude }) {
      const input = { location: { latitude, longitude } };
      return (await ZARVIK_QUOTATION_GRAPHQL_CLIENT.request(GET_PLACE_BY_LOCATION, { input })).getPlaceByLocation;
    },
    onFound: (place) => place && setStop(stop, place),
    onError,
  });
}
