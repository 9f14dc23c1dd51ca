import { expect, test } from 'vitest';
import { boxInView, moveBox, visiblePart } from './geometry';

const picture = { width: 1000, height: 2000 };
const view = { width: 200, height: 100 };
const start = visiblePart(picture, view);

test.each([
  ['starts with the middle', {}, { x: 0, y: 750, width: 1000, height: 500 }],
  ['shows what lies above when pushed down', { down: 0.25 }, { x: 0, y: 500, width: 1000, height: 500 }],
  ['stops at the edges', { right: 1, down: -9 }, { x: 0, y: 1500, width: 1000, height: 500 }],
  ['zooms around the middle', { zoom: 2 }, { x: 250, y: 875, width: 500, height: 250 }],
  ['never shows more than the picture', { zoom: 0.1 }, start],
  ['never comes too close to read', { zoom: 50 }, { x: 375, y: 937.5, width: 250, height: 125 }],
])('the cropped part %s', (_, move, expected) => {
  expect(moveBox(start, picture, move)).toEqual(expected);
});

test('a code in a camera frame is measured in the preview', () => {
  const code = { x: 500, y: 1000, width: 100, height: 100 };
  expect(boxInView(code, picture, view)).toEqual({ x: 100, y: 50, width: 20, height: 20 });
});
