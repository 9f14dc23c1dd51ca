import { expect, test } from 'vitest';
import { decodeLegsPolyline } from './polyline';

test('the steps of a route make one line, each starting from its own first point', () => {
  const steps = ['_p~iF~ps|U_ulLnnqC', '', '_p~iF~ps|U'].map((points) => ({ polyline: { points } }));
  expect(decodeLegsPolyline([{ steps }])).toEqual([
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 38.5, longitude: -120.2 },
  ]);
});
