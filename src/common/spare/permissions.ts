import { type Asker, checkAndRequest } from '../permissions';

export const checkAndRequestMedia = (asker: Asker) => checkAndRequest('media', asker);
