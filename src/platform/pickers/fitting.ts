import { cropPicture, measurePicture } from '../pictures';
import type { PickedFile, PickWishes } from './types';

/** In dots. Small print on a photographed page can still be read. */
const LONGEST_SIDE = 2048;

/** A JPEG of a picture that is too large, or of the wrong kind. If none can be made, the file is returned as it is. */
export async function fitting(
  picked: PickedFile,
  { largest = Infinity, onlyJpeg = false }: PickWishes,
  sizeOf: (uri: string) => Promise<number>,
): Promise<PickedFile> {
  const { uri, name, type, size = 0 } = picked;
  const fits = size <= largest && (!onlyJpeg || /jpe?g$/i.test(type));
  if (fits || !type.startsWith('image/')) return picked;
  try {
    const { width, height } = await measurePicture(uri);
    const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
    const copy = await cropPicture(uri, { width: Math.round(width * scale), quality: 0.8 });
    const jpegName = `${name.replace(/\.\w+$/, '')}.jpg`;
    return { uri: copy.uri, name: jpegName, type: 'image/jpeg', size: await sizeOf(copy.uri) };
  } catch (fault) {
    console.warn('[Picker]', fault);
    return picked;
  }
}
