import { ServiceError } from '../service.ts';

export const userInputError = (message: string) => new ServiceError(message, { code: 'USER_INPUT_ERROR' });
