import { useImperativeHandle, useRef, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import NativeMapView, { type Details, Marker, Polyline, PROVIDER_GOOGLE, type Region } from 'react-native-maps';
import { MAPS_API_KEY } from '@/buildInfo';
import { cornersOf } from './geometry';
import type { MapMarker, MapViewProps } from './types';

export type { Coordinates, EdgePadding, MapMarker, MapPolyline, MapViewHandle, MapViewProps, Region } from './types';

const MOVE_DURATION = 500;

/** An iOS build without a key for the vendor's map doesn't contain that map, and shows Apple's. */
const PROVIDER = Platform.OS === 'android' || MAPS_API_KEY ? PROVIDER_GOOGLE : undefined;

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
  /** Whether the app has moved the map. Apple's map doesn't tell whether the app or the person did. */
  const ownMove = useRef(true);
  const prepared = useRef({ ready: false, laidOut: false });

  const hasMoved = useRef(false);
  function flightOf(duration: number) {
    ownMove.current = true;
    const isFirst = !hasMoved.current;
    hasMoved.current = true;
    return isFirst ? 0 : duration;
  }

  useImperativeHandle(ref, () => ({
    moveTo: (next, duration = MOVE_DURATION) => {
      map.current?.animateToRegion(next, flightOf(duration));
    },
    fitTo: (points, padding, duration = MOVE_DURATION) => {
      const corners = cornersOf(points);
      if (!corners) return;
      const edgePadding = { top: 0, right: 0, bottom: 0, left: 0, ...padding };
      map.current?.fitToCoordinates(corners, { edgePadding, animated: flightOf(duration) > 0 });
    },
  }));

  /** A map can be fitted once it is both loaded and laid out, whichever comes last. */
  function prepare(step: 'ready' | 'laidOut') {
    const before = prepared.current;
    prepared.current = { ...before, [step]: true };
    if (!(before.ready && before.laidOut) && prepared.current.ready && prepared.current.laidOut) onReady?.();
  }

  function startPanning() {
    if (!panning.current) onPanStart?.();
    panning.current = true;
  }

  function start(_region: Region, details?: Details) {
    if (details?.isGesture ?? !ownMove.current) startPanning();
  }

  function rest(resting: Region, details?: Details) {
    if (panning.current || (details?.isGesture ?? !ownMove.current)) onRest?.(resting);
    panning.current = false;
    ownMove.current = false;
  }

  return (
    <View style={StyleSheet.absoluteFill} pointerEvents={interactive ? 'auto' : 'none'}>
      <NativeMapView
        ref={map}
        provider={PROVIDER}
        style={StyleSheet.absoluteFill}
        initialRegion={openingRegion}
        showsUserLocation={showsUser}
        showsMyLocationButton={false}
        toolbarEnabled={false}
        scrollEnabled={interactive}
        zoomEnabled={interactive}
        rotateEnabled={false}
        pitchEnabled={false}
        onMapReady={() => prepare('ready')}
        onLayout={() => prepare('laidOut')}
        onPanDrag={startPanning}
        onRegionChangeStart={start}
        onRegionChangeComplete={rest}
      >
        {polylines.map(({ id, points, color, width }) => (
          <Polyline key={id} coordinates={points} strokeColor={color} strokeWidth={width} />
        ))}
        {markers.map((marker) => (
          <MapPin key={marker.id} {...marker} />
        ))}
      </NativeMapView>
    </View>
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
