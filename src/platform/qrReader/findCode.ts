import { drawPart } from '../pictures/canvas';
import { boxAround } from '../pictures/geometry';
import type { Box } from '../pictures/types';

/** One code in this part of a picture, which is first shrunk to `side` dots. Its box is in the picture's own dots. */
export async function findCode(source: CanvasImageSource, part: Box, side: number) {
  const { default: decode } = await import('jsqr');
  const scale = Math.min(1, side / Math.max(part.width, part.height));
  const pen = drawPart(source, part, part.width * scale);
  const { data, width, height } = pen.getImageData(0, 0, pen.canvas.width, pen.canvas.height);
  const found = decode(data, width, height, { inversionAttempts: 'dontInvert' });
  if (!found?.data) return;
  const { topLeftCorner, topRightCorner, bottomLeftCorner, bottomRightCorner } = found.location;
  const corners = [topLeftCorner, topRightCorner, bottomLeftCorner, bottomRightCorner];
  return {
    data: found.data,
    bounds: boxAround(corners.map(({ x, y }) => ({ x: part.x + x / scale, y: part.y + y / scale }))),
  };
}
