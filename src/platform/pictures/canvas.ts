import type { Box, CropOptions, Picture } from './types';

export async function loadImage(uri: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = uri;
  await image.decode();
  return image;
}

/** A part of a picture or a camera's frame, on a white canvas of the given width. */
export function drawPart(source: CanvasImageSource, box: Box, width = box.width, mirrored = false) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(width));
  canvas.height = Math.max(1, Math.round((width * box.height) / box.width));
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.imageSmoothingQuality = 'high';
  if (mirrored) pen.setTransform(-1, 0, 0, 1, canvas.width, 0);
  pen.drawImage(source, box.x, box.y, box.width, box.height, 0, 0, canvas.width, canvas.height);
  return pen;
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
