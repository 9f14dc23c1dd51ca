import { REQUIRED } from '../../foundation/model/formTexts';

export const NO_SELECTION = 'Please make a selection';
export const NO_PHOTO = 'Photo is required';

/** The error message of each field. It is missing or empty for valid fields. */
export type FieldErrors<Key extends string> = Partial<Record<Key, string>>;

export const requiredError = (text: string | undefined, message = REQUIRED) => (text?.trim() ? '' : message);
export const selectionError = (text: string | undefined) => requiredError(text, NO_SELECTION);
