import { loadImage } from '../pictures/canvas';
import { findCodes, MAX_SEARCHED_SIDE } from './findCode';

export async function readCodes(uri: string): Promise<string[]> {
  return findCodes(await loadShrunkBitmap(uri));
}

/**
 * Creates the bitmap from the file, which browsers decode in the background. From an image element, it would block the
 * page.
 */
async function loadShrunkBitmap(uri: string): Promise<ImageBitmap> {
  const { naturalWidth: width, naturalHeight: height } = await loadImage(uri);
  const scale = Math.min(1, (2 * MAX_SEARCHED_SIDE) / Math.max(width, height));
  const file = await (await fetch(uri)).blob();
  return createImageBitmap(file, { resizeWidth: Math.ceil(width * scale), resizeQuality: 'medium' });
}
