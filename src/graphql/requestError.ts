/** With this message every service refuses a token that is unknown or has expired. */
export const SESSION_EXPIRED = 'Session expired. Please log in again.';

export interface ServerError {
  message: string;
  code?: string;
  payload?: Record<string, unknown> | null;
  errorFields?: unknown;
  /** The kind of the error, as the gateways name it. */
  errorType?: string;
}

/** The connection broke before an answer came. A time-out is another error: `http` doesn't try again after it. */
export class LostConnection extends Error {}

/** Why a request failed: either it got no usable answer, or the server refused it. */
export class RequestError extends Error {
  readonly networkError: Error | null;
  readonly graphQLErrors: ServerError[];
  /** The app asked by itself when it came back to the front. If the connection is lost, no dialog says so. */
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

/** Whether the server may have done the work although the request failed: it gave no answer, or an internal error. */
export function mayBeDone(fault: unknown): boolean {
  const { networkError, graphQLErrors } = toRequestError(fault);
  if (networkError || graphQLErrors.length === 0) return true;
  return graphQLErrors.some((error) =>
    [error.code, error.errorType].some((kind) => BROKE_AT_WORK.includes(kind ?? '')),
  );
}
