import type { UploadFile } from '../upload/types';

/** Can be sent as it is. */
export interface PickedFile extends UploadFile {
  /** In bytes; not every phone tells. */
  size?: number;
}

/** What a document picker offers unless told otherwise. */
export const DOCUMENTS_AND_PICTURES = ['application/pdf', 'image/*'];
