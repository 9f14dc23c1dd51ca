import type { Box } from '@/platform/pictures/types';

/** The square in the center of the camera preview that a QR code has to be in. It leaves space for the texts. */
export function scanFrameIn({ width, height }: Pick<Box, 'width' | 'height'>): Box {
  const side = Math.min(width * 0.7, height * 0.55);
  return { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
}

export function isInsideFrame(box: Box, frame: Box): boolean {
  return (
    box.x >= frame.x &&
    box.y >= frame.y &&
    box.x + box.width <= frame.x + frame.width &&
    box.y + box.height <= frame.y + frame.height
  );
}
