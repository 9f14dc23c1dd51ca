import type { UploadFile } from './types';

export type { UploadFile } from './types';

/** The phone's own form takes the record and reads the file itself while it sends. */
export async function appendFile(form: FormData, field: string, file: UploadFile): Promise<void> {
  form.append(field, file as unknown as Blob);
}
