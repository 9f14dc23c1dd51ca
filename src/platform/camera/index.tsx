import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type CameraDevice,
  type CameraRef,
  getDefaultCameraDevice,
  Camera as NativeCamera,
  usePhotoOutput,
} from 'react-native-vision-camera';
import { cropPicture, measurePicture } from '../pictures';
import { visiblePart } from '../pictures/geometry';
import { codeReader, faceFinder } from './detectors';
import type { CameraProps, CameraStatus } from './types';
import { useAllowed } from './useAllowed';

export type { CameraHandle, CameraStatus, Face, ScannedCode } from './types';

/** A preview that fills its parent. It asks for the permission itself. */
export function Camera(props: CameraProps) {
  const { ref, facing = 'back', active = true, torch, flash, onStatus, onCodes, onFaces, style, children } = props;
  const device = useDevice(facing, (status) => onStatus?.(status));
  const camera = useRef<CameraRef>(null);
  const size = useRef({ width: 1, height: 1 });
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  const photos = usePhotoOutput({ containerFormat: 'jpeg' });
  const [readsCodes, findsFaces] = [!!onCodes, !!onFaces];
  const outputs = useMemo(() => {
    const preview = { camera, size };
    return [
      photos,
      ...(readsCodes ? [codeReader(preview, (codes) => newest.current.onCodes?.(codes))] : []),
      ...(findsFaces ? [faceFinder(preview, facing, (faces) => newest.current.onFaces?.(faces))] : []),
    ];
  }, [photos, readsCodes, findsFaces, facing]);

  useImperativeHandle(ref, () => ({
    async takePicture({ mirrored = false, ...options } = {}) {
      const { filePath } = await photos.capturePhotoToFile({ flashMode: flash && device?.hasFlash ? 'on' : 'off' }, {});
      const photo = await measurePicture(`file://${filePath}`);
      // The front camera's photos come mirrored, like its preview.
      const turned = mirrored !== (facing === 'front');
      return cropPicture(photo.uri, { ...options, box: visiblePart(photo, size.current), mirrored: turned });
    },
  }));

  return (
    <View
      style={[styles.preview, style]}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
    >
      {device && (
        <NativeCamera
          ref={camera}
          style={StyleSheet.absoluteFill}
          device={device}
          isActive={active}
          outputs={outputs}
          orientationSource="interface"
          torchMode={device.hasTorch && torch !== undefined ? (torch ? 'on' : 'off') : undefined}
          onStarted={() => onStatus?.('ready')}
          onError={(fault) => console.warn('[Camera]', fault)}
        />
      )}
      {children}
    </View>
  );
}

function useDevice(facing: 'back' | 'front', onMissing: (status: CameraStatus) => void) {
  const allowed = useAllowed();
  const [device, setDevice] = useState<CameraDevice>();
  const missing = useEffectEvent(onMissing);
  useEffect(() => {
    if (!allowed) return allowed === false ? missing('refused') : undefined;
    let shown = true;
    getDefaultCameraDevice(facing)
      .catch(() => undefined)
      .then((found) => {
        if (!shown) return;
        setDevice(found);
        if (!found) missing('unavailable');
      });
    return () => {
      shown = false;
    };
  }, [facing, allowed]);
  return device;
}

const styles = StyleSheet.create({ preview: { flex: 1, backgroundColor: 'black', overflow: 'hidden' } });
