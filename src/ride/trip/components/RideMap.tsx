import { useEffect, useEffectEvent, useRef } from 'react';
import { WHOLE_COUNTRY } from '@/common/theme/standard';
import type { Trip } from '@/graphql/ride/trips';
import { type Coordinates, type MapMarker, MapView, type MapViewHandle } from '@/platform/map';
import { stopMarkers } from '@/ride/shared/components/maps';

const PADDING = { top: 100, right: 100, bottom: 100, left: 100 };

/** Shows the stops and the car. The map follows the car once the passenger is on board. */
export function RideMap({ booking, driverCoordinates }: { booking: Trip; driverCoordinates?: Coordinates }) {
  const map = useRef<MapViewHandle>(null);
  const { route, status } = booking;

  function showStop() {
    const stop = status === 'ACCEPTED' || status === 'ARRIVED' ? route.origin : route.destinations[0];
    if (stop) map.current?.fitTo([stop.location], PADDING);
  }

  const followCar = useEffectEvent((car: Coordinates) => status === 'PICKED_UP' && map.current?.fitTo([car], PADDING));
  useEffect(() => {
    if (driverCoordinates) followCar(driverCoordinates);
  }, [driverCoordinates]);

  const car: MapMarker[] = driverCoordinates
    ? [
        {
          id: 'car',
          label: 'Your driver',
          coordinates: driverCoordinates,
          anchor: 'center',
          size: 30,
          picture: require('@/ride/assets/car-from-above.png'),
        },
      ]
    : [];
  return <MapView ref={map} region={WHOLE_COUNTRY} markers={[...stopMarkers(route), ...car]} onReady={showStop} />;
}
