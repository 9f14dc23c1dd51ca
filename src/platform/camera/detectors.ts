import type { RefObject } from 'react';
import { Platform } from 'react-native';
import type { CameraOutput, CameraRef } from 'react-native-vision-camera';
import { createBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';
import { createFaceDetectorOutput, transformFacesToPreviewCoordinates } from 'react-native-vision-camera-face-detector';
import { boxAround, boxInView, type Size } from '../pictures/geometry';
import type { Face, ScannedCode } from './types';

interface Preview {
  camera: RefObject<CameraRef | null>;
  size: RefObject<Size>;
}

/** A frame that can't be read doesn't matter, as the next one follows at once. */
const onError = () => {};

export function codeReader({ camera, size }: Preview, report: (codes: ScannedCode[]) => void): CameraOutput {
  const output = createBarcodeScannerOutput({
    barcodeFormats: ['all-formats'],
    onError,
    onBarcodeScanned(barcodes) {
      const [frame, view] = [output.currentResolution, camera.current];
      if (!frame || !view?.preview) return;
      // The sensor lies on its side. Android measures the corners in the upright frame, iOS in the sensor's own.
      const inPreview = (corners: { x: number; y: number }[]) =>
        Platform.OS === 'android'
          ? boxInView(boxAround(corners), { width: frame.height, height: frame.width }, size.current)
          : boxAround(
              corners.map(({ x, y }) =>
                view.convertCameraPointToViewPoint({ x: x / frame.width, y: y / frame.height }),
              ),
            );
      const codes = barcodes.flatMap(({ rawValue, cornerPoints }) =>
        rawValue ? [{ data: rawValue, bounds: inPreview(cornerPoints) }] : [],
      );
      if (codes.length > 0) report(codes);
    },
  });
  return output;
}

export function faceFinder(
  { camera }: Preview,
  facing: 'back' | 'front',
  report: (faces: Face[]) => void,
): CameraOutput {
  return createFaceDetectorOutput({
    cameraFacing: facing,
    performanceMode: 'fast',
    runClassifications: true,
    autoMode: true,
    outputResolution: 'preview',
    onError,
    onFacesDetected(found) {
      if (!camera.current?.preview) return;
      const faces = transformFacesToPreviewCoordinates(found, camera.current);
      report(
        faces.map(({ bounds, smilingProbability = 0, yawAngle, rollAngle }) => ({
          bounds,
          smilingProbability,
          yawAngle,
          rollAngle,
        })),
      );
    },
  });
}
