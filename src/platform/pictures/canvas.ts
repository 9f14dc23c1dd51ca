import type { Box, CropOptions, Picture } from './types';

export async function loadImage(uri: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = uri;
  await image.decode();
  return image;
}

/** Draws a part of a picture or camera frame on a white canvas of the given width. Returns the canvas's context. */
export function drawPart(source: CanvasImageSource, box: Box, width = box.width, mirrored = false) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(width));
  canvas.height = Math.max(1, Math.round((width * box.height) / box.width));
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  if (mirrored) context.setTransform(-1, 0, 0, 1, canvas.width, 0);
  context.drawImage(source, box.x, box.y, box.width, box.height, 0, 0, canvas.width, canvas.height);
  return context;
}

export async function savePart(
  source: CanvasImageSource,
  { box, width, quality = 0.9, mirrored }: CropOptions & { box: Box },
): Promise<Picture> {
  const { canvas } = drawPart(source, box, width, mirrored);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The picture could not be saved');
  return { uri: URL.createObjectURL(blob), width: canvas.width, height: canvas.height };
}
