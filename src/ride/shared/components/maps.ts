import type { TripRoute } from '@/graphql/ride/trips';
import type { Coordinates, MapMarker, MapPolyline } from '@/platform/map';
import { COLOR, PINS } from './kit';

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
