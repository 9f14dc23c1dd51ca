/** What every service answers to a token that it doesn't know, or no longer. */
export const SESSION_EXPIRED = 'Session expired. Please log in again.';

export interface ServerError {
  message: string;
  code?: string;
  payload?: Record<string, unknown> | null;
  errorFields?: unknown;
  /** The gateways' word for the kind of a refusal. */
  errorType?: string;
}

/** The line broke before there was an answer, unlike a time-out, after which people have waited enough. */
export class LostConnection extends Error {}

/** Why a request failed: either it got no usable answer, or the server refused it. */
export class RequestError extends Error {
  readonly networkError: Error | null;
  readonly graphQLErrors: ServerError[];
  /** What was sent because the app came back to the front: a lost connection only shows on the screen itself. */
  isUnasked = false;

  constructor(cause: { networkError: Error } | { graphQLErrors: ServerError[] }) {
    const networkError = 'networkError' in cause ? cause.networkError : null;
    const graphQLErrors = 'graphQLErrors' in cause ? cause.graphQLErrors : [];
    super(networkError?.message ?? graphQLErrors[0]?.message ?? 'Request failed');
    this.name = 'RequestError';
    this.networkError = networkError;
    this.graphQLErrors = graphQLErrors;
  }
}

export function toRequestError(fault: unknown): RequestError {
  if (fault instanceof RequestError) return fault;
  return new RequestError({ networkError: fault instanceof Error ? fault : new Error(String(fault)) });
}

const BROKE_AT_WORK = ['INTERNAL_SERVER_ERROR', 'ExecutionTimeout'];

/** Whether the server may have done what it was asked all the same: it gave no answer, or broke while it worked. */
export function mayBeDone(fault: unknown): boolean {
  const { networkError, graphQLErrors } = toRequestError(fault);
  if (networkError || graphQLErrors.length === 0) return true;
  return graphQLErrors.some((error) =>
    [error.code, error.errorType].some((kind) => BROKE_AT_WORK.includes(kind ?? '')),
  );
}
