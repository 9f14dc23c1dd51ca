import { expect, test } from 'vitest';
import { decodeLegsPolyline } from './polyline';

test('the lines of the steps are decoded one by one and joined', () => {
  const steps = ['_p~iF~ps|U_ulLnnqC', '', '_p~iF~ps|U'].map((points) => ({ polyline: { points } }));
  expect(decodeLegsPolyline([{ steps }])).toEqual([
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 38.5, longitude: -120.2 },
  ]);
});
