import type { UploadFile } from './types';

export type { UploadFile } from './types';

/** The phone's `fetch` refuses a part that is only a `uri`. This part reads the file's bytes when the form is sent. */
export async function appendFile(form: FormData, field: string, { uri, name, type }: UploadFile): Promise<void> {
  const { File } = await import('expo-file-system');
  form.append(field, { name, type, bytes: () => new File(uri).bytes() } as unknown as Blob);
}
