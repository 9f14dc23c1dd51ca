import { expect, test } from 'vitest';
import { boxInView, moveBox, visiblePart } from './geometry';

const picture = { width: 1000, height: 2000 };
const view = { width: 200, height: 100 };
const start = visiblePart(picture, view);

test.each([
  ['is the middle at first', {}, { x: 0, y: 750, width: 1000, height: 500 }],
  ['moves up when the picture is dragged down', { down: 0.25 }, { x: 0, y: 500, width: 1000, height: 500 }],
  ['stops at the edges', { right: 1, down: -9 }, { x: 0, y: 1500, width: 1000, height: 500 }],
  ['shrinks around its middle when the picture is enlarged', { zoom: 2 }, { x: 250, y: 875, width: 500, height: 250 }],
  ['is never larger than the picture', { zoom: 0.1 }, start],
  ['is at least a quarter as wide as the picture', { zoom: 50 }, { x: 375, y: 937.5, width: 250, height: 125 }],
])('the cropped part %s', (_, move, expected) => {
  expect(moveBox(start, picture, move)).toEqual(expected);
});

test('the box of a code is converted from a camera frame to the preview', () => {
  const code = { x: 500, y: 1000, width: 100, height: 100 };
  expect(boxInView(code, picture, view)).toEqual({ x: 100, y: 50, width: 20, height: 20 });
});
