import { deviceState } from '../browserDevice';
import { DOCUMENTS_AND_PICTURES, type PickedFile } from './types';

export type { PickedFile } from './types';

export function pickPicture(): Promise<PickedFile | undefined> {
  return pickDocument(['image/*']);
}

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
