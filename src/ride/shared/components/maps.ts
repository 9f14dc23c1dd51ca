import type { TripRoute } from '@/graphql/ride/trips';
import type { Coordinates, MapMarker, MapPolyline } from '@/platform/map';
import { COLOR, PINS } from './kit';

/** Where a map opens until it is fitted to a ride. */
export const WHOLE_COUNTRY = {
  latitude: 11.22309004847093,
  longitude: 121.97818368673325,
  latitudeDelta: 19.887065883877668,
  longitudeDelta: 10.145791545510278,
};

export const routeLine = (points: Coordinates[]): MapPolyline => ({
  id: 'route',
  points,
  color: COLOR.ORANGE,
  width: 3,
});

export function stopMarkers({ origin, destinations }: TripRoute): MapMarker[] {
  return [
    { id: 'origin', label: 'Pick-up', coordinates: origin.location, picture: PINS.P },
    ...destinations
      .slice(0, 1)
      .map(({ location }) => ({ id: 'destination', label: 'Destination', coordinates: location, picture: PINS.D })),
  ];
}
