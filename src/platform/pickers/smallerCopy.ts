import { cropPicture, measurePicture } from '../pictures';
import type { PickedFile } from './types';

/** In dots. Small print on a photographed page can still be read. */
const LONGEST_SIDE = 2048;

/** A picture that can't be drawn anew is handed over as it is. */
export async function smallerCopy(
  { uri, name, type, size }: PickedFile,
  sizeOf: (uri: string) => Promise<number>,
): Promise<PickedFile> {
  try {
    const { width, height } = await measurePicture(uri);
    const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
    const copy = await cropPicture(uri, { width: Math.round(width * scale), quality: 0.8 });
    const jpegName = `${name.replace(/\.\w+$/, '')}.jpg`;
    return { uri: copy.uri, name: jpegName, type: 'image/jpeg', size: await sizeOf(copy.uri) };
  } catch (fault) {
    console.warn('[Picker]', fault);
    return { uri, name, type, size };
  }
}
