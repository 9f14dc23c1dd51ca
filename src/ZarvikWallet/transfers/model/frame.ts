import type { Box } from '@/platform/pictures/types';

/** The square in the middle of the camera's preview, in which a code has to be. A low preview keeps room for texts. */
export function frameIn({ width, height }: Pick<Box, 'width' | 'height'>): Box {
  const side = Math.min(width * 0.7, height * 0.55);
  return { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
}

export function liesWithin(code: Box, frame: Box): boolean {
  return (
    code.x >= frame.x &&
    code.y >= frame.y &&
    code.x + code.width <= frame.x + frame.width &&
    code.y + code.height <= frame.y + frame.height
  );
}
