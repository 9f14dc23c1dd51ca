import { ServiceError } from '../service.ts';

/** A refusal of a kind that the ride screens tell apart. */
export function refusal(errorType: string, message: string): ServiceError {
  return new ServiceError(message).with({ errorType });
}
