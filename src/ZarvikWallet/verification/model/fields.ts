import { NO_SELECTION, REQUIRED } from '@/common/errors/fieldErrors';

export const NO_PHOTO = 'Photo is required';

export const requiredError = (text: string | undefined, message = REQUIRED) => (text?.trim() ? '' : message);
export const selectionError = (text: string | undefined) => requiredError(text, NO_SELECTION);
