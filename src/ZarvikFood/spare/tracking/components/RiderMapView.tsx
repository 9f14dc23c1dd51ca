import { useEffect, useRef, useState } from 'react';
import { MAP_DELTA_LOW } from '@/common/theme/classic';
import { type Coordinates, MapView, type MapViewHandle } from '@/platform/map';
import { useAppSelector } from '@/store';
import { onResolved } from '@/utils/timeouts';
import { FoodImages } from '@/ZarvikFood/images';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { getRoute } from '../model/route';

interface RiderMapViewProps {
  customerCoordinates: Coordinates;
  riderCoordinates: Coordinates;
}

/** A map with the rider, the customer and the route between them. No screen shows it. */
export function RiderMapView({ customerCoordinates: customer, riderCoordinates: rider }: RiderMapViewProps) {
  const avatar = useAppSelector((state) => state.session.user.person?.avatar);
  const map = useRef<MapViewHandle>(null);
  const [points, setPoints] = useState<Coordinates[]>([]);
  useEffect(() => {
    return onResolved(getRoute(rider, customer), (route) => {
      if (!route) return;
      setPoints(route.points);
      map.current?.fitTo(route.points, { left: 20, right: 20, top: 90, bottom: 100 });
    });
  }, [rider, customer]);

  return (
    <MapView
      ref={map}
      region={{ ...rider, ...MAP_DELTA_LOW }}
      markers={[
        { id: 'rider', coordinates: rider, picture: FoodImages.rider_ic, size: 55 },
        { id: 'customer', coordinates: customer, picture: avatar ? { uri: avatar } : FoodImages.customer_map_ic },
      ]}
      polylines={[{ id: 'route', points, color: FOOD_COLOR.orange, width: 6 }]}
    />
  );
}
