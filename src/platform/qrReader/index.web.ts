import { loadImage } from '../pictures/canvas';
import { findCode } from './findCode';

/** No more dots than this are searched in one go, so that a large photo doesn't freeze the screen. */
const SIDE = 1000;

/** The decoder finds one code at a time, and two confuse it: after the whole come its halves and its middle. */
const PARTS = [
  [0, 0, 1, 1],
  [0, 0, 0.55, 1],
  [0.45, 0, 0.55, 1],
  [0, 0, 1, 0.55],
  [0, 0.45, 1, 0.55],
  [0.2, 0.2, 0.6, 0.6],
] as const;

export async function readCodes(uri: string): Promise<string[]> {
  const image = await createImageBitmap(await loadImage(uri));
  const { width, height } = image;
  const texts = new Set<string>();
  for (const [x, y, across, down] of PARTS) {
    const code = await findCode(
      image,
      { x: x * width, y: y * height, width: across * width, height: down * height },
      SIDE,
    );
    if (code) texts.add(code.data);
    await new Promise((resume) => setTimeout(resume));
  }
  image.close();
  return [...texts];
}
