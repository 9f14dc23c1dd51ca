import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { MapViewProps } from './types';

export type { Coordinates, EdgePadding, MapMarker, MapPolyline, MapViewHandle, MapViewProps, Region } from './types';

export function MapView({ ref }: MapViewProps) {
  useImperativeHandle(ref, () => ({ moveTo: () => {}, fitTo: () => {} }));
  return <View style={{ flex: 1 }} />;
}
