import { useImperativeHandle, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import NativeMapView, { type Details, Marker, Polyline, PROVIDER_GOOGLE, type Region } from 'react-native-maps';
import { cornersOf } from './geometry';
import type { MapMarker, MapViewProps } from './types';

export type { Coordinates, EdgePadding, MapMarker, MapPolyline, MapViewHandle, MapViewProps, Region } from './types';

const MOVE_DURATION = 500;

/** A street map that fills its parent. */
export function MapView({
  region,
  markers = [],
  polylines = [],
  showsUser = false,
  interactive = true,
  onReady,
  onPanStart,
  onRest,
  ref,
}: MapViewProps) {
  const map = useRef<NativeMapView>(null);
  const [openingRegion] = useState(region);
  const panning = useRef(false);

  useImperativeHandle(ref, () => ({
    moveTo: (next, duration = MOVE_DURATION) => map.current?.animateToRegion(next, duration),
    fitTo: (points, padding, duration = MOVE_DURATION) => {
      const edgePadding = { top: 0, right: 0, bottom: 0, left: 0, ...padding };
      const corners = cornersOf(points);
      if (corners) map.current?.fitToCoordinates(corners, { edgePadding, animated: duration > 0 });
    },
  }));

  function startPanning() {
    if (!panning.current) onPanStart?.();
    panning.current = true;
  }

  function rest(resting: Region, details?: Details) {
    if (panning.current || details?.isGesture) onRest?.(resting);
    panning.current = false;
  }

  return (
    <NativeMapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      style={StyleSheet.absoluteFill}
      initialRegion={openingRegion}
      showsUserLocation={showsUser}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      scrollEnabled={interactive}
      zoomEnabled={interactive}
      rotateEnabled={false}
      pitchEnabled={false}
      onMapReady={onReady}
      onPanDrag={startPanning}
      onRegionChangeStart={(_region, details) => details?.isGesture && startPanning()}
      onRegionChangeComplete={rest}
    >
      {polylines.map(({ id, points, color, width }) => (
        <Polyline key={id} coordinates={points} strokeColor={color} strokeWidth={width} />
      ))}
      {markers.map((marker) => (
        <MapPin key={marker.id} {...marker} />
      ))}
    </NativeMapView>
  );
}

function MapPin({ coordinates, picture, size = 36, content, anchor = 'bottom', label, onPress }: MapMarker) {
  const [drawn, setDrawn] = useState(false);
  return (
    <Marker
      coordinate={coordinates}
      anchor={{ x: 0.5, y: anchor === 'bottom' ? 1 : 0.5 }}
      accessibilityLabel={label}
      onPress={onPress}
      // The phone redraws a marker at every frame while this is on; a loaded picture doesn't change any more.
      tracksViewChanges={!(picture && drawn)}
    >
      {picture ? (
        <Image
          source={picture}
          style={{ width: size, height: size }}
          resizeMode="contain"
          onLoad={() => setDrawn(true)}
        />
      ) : (
        content
      )}
    </Marker>
  );
}
