import type { CropOptions, Picture } from './types';

export type { Box, CropOptions, Picture } from './types';

/** The size in which the picture is shown, also when its file stores it turned on its side. */
export async function measurePicture(uri: string): Promise<Picture> {
  const { ImageManipulator } = await import('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri);
  const image = await context.renderAsync();
  const { width, height } = image;
  image.release();
  context.release();
  return { uri, width, height };
}

/** A new JPEG in the caches directory. */
export async function cropPicture(
  uri: string,
  { box, width, quality = 0.9, mirrored }: CropOptions = {},
): Promise<Picture> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri);
  if (box) {
    // Rounded down, the box can't reach beyond the picture.
    const { floor } = Math;
    context.crop({ originX: floor(box.x), originY: floor(box.y), width: floor(box.width), height: floor(box.height) });
  }
  if (width) context.resize({ width: Math.round(width) });
  if (mirrored) context.flip('horizontal');
  const image = await context.renderAsync();
  try {
    const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality });
    return { uri: saved.uri, width: saved.width, height: saved.height };
  } finally {
    image.release();
    context.release();
  }
}
