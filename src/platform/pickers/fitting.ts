import { cropPicture, measurePicture } from '../pictures';
import type { PickedFile, PickWishes } from './types';

/** In dots. Small print on a photographed page can still be read. */
const LONGEST_SIDE = 2048;

/** A smaller copy of a picture that is too large. If no copy can be made, the file is returned as it is. */
export async function fitting(
  picked: PickedFile,
  { largest = Infinity }: PickWishes,
  sizeOf: (uri: string) => Promise<number>,
): Promise<PickedFile> {
  const { uri, name, type, size = 0 } = picked;
  if (size <= largest || !type.startsWith('image/')) return picked;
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
