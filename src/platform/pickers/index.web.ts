import { deviceState } from '../browserDevice';
import { smallerCopy } from './smallerCopy';
import { DOCUMENTS_AND_PICTURES, type PickedFile, type PictureWishes } from './types';

export type { PickedFile } from './types';

export async function pickPicture({ largest = Infinity }: PictureWishes = {}): Promise<PickedFile | undefined> {
  const picked = await pickDocument(['image/*']);
  return picked && (picked.size ?? 0) > largest ? smallerCopy(picked, sizeOf) : picked;
}

const sizeOf = async (uri: string) => (await (await fetch(uri)).blob()).size;

/** A browser opens its picker only right after a press. */
export async function pickDocument(types = DOCUMENTS_AND_PICTURES): Promise<PickedFile | undefined> {
  const { pickedFile } = deviceState();
  if (pickedFile) return pickedFile;
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: types.join(), hidden: true });
  document.body.append(input);
  await new Promise((done) => {
    input.onchange = done;
    input.oncancel = done;
    input.click();
  });
  input.remove();
  const file = input.files?.[0];
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size };
}
