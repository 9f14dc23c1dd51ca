import { RequestError, type ServerError } from '@/graphql/requestError';
import { pesoText } from '@/utils/amounts';
import { coded, REFUSED_PROOFS } from '../wallet/errorCases';
import type { Outcome } from './types';

export const LOST_CONNECTION = 'No Internet Connection';

export const unknownWords = (noun = 'payment') =>
  `We can't tell yet whether this ${noun} went through. Please check your transactions before you pay again.`;

export const mayHaveGoneThrough = (amount: number, noun = 'payment') =>
  `Your last ${noun} of ${pesoText(amount)} may have gone through. Please check your transactions before you pay again.`;

/** For services that refuse inside an answer, with a `status` or a `success`: `throw refusal({ message })`. */
export function refusal(error: ServerError): RequestError {
  return new RequestError({ graphQLErrors: [error] });
}

const BROKE_AT_WORK: unknown[] = ['INTERNAL_SERVER_ERROR', 'ExecutionTimeout'];

/** The wallet's reading of a failed commit. */
export function outcomeOf({ networkError, graphQLErrors }: RequestError): Outcome {
  const [first] = graphQLErrors;
  if (networkError || !first || graphQLErrors.some(brokeAtWork)) return 'unknown';
  if (coded('billsPending', 'loadPending', 'fundTransferPending')(first)) return 'pending';
  return REFUSED_PROOFS.some(([fits]) => fits(first)) ? 'wrong proof' : 'refused';
}

function brokeAtWork({ code, errorType }: ServerError & { errorType?: unknown }): boolean {
  return BROKE_AT_WORK.includes(code) || BROKE_AT_WORK.includes(errorType);
}
