import { LostConnection, mayBeDone, RequestError, type ServerError } from '@/graphql/requestError';
import { pesoText } from '@/utils/amounts';
import { coded, REFUSED_PROOFS } from '../wallet/errorCases';
import type { Outcome, Payment } from './types';

export const LOST_CONNECTION = 'No Internet Connection';
const NOT_CONFIRMED = { payment: 'Payment Not Confirmed', order: 'Order Not Confirmed' };

type Noun = Payment<never, never>['noun'];

/** An order in cash takes no money, so it is in no transaction. */
const checkFirst = (noun: Noun) =>
  noun === 'order'
    ? 'Please check your activities before you order again.'
    : 'Please check your transactions before you pay again.';

export const unknownWords = (noun: Noun = 'payment') =>
  `We can't tell yet whether this ${noun} went through. ${checkFirst(noun)}`;

/** Names the connection only where that was lost: a service can also break at work. */
export const unknownTitle = (noun: Noun = 'payment', error?: RequestError) =>
  error?.networkError instanceof LostConnection ? LOST_CONNECTION : NOT_CONFIRMED[noun];

export const mayHaveGoneThrough = (amount: number, noun: Noun = 'payment') =>
  `Your last ${noun} of ${pesoText(amount)} may have gone through. ${checkFirst(noun)}`;

export const takenWords = (amount: number, noun: Noun = 'payment') =>
  noun === 'order'
    ? { title: 'Order Received', message: `You can find your order of ${pesoText(amount)} in your activities.` }
    : { title: 'Payment Received', message: `You can find your payment of ${pesoText(amount)} in your transactions.` };

/** For services that refuse inside an answer, with a `status` or a `success`: `throw refusal({ message })`. */
export function refusal(error: ServerError): RequestError {
  return new RequestError({ graphQLErrors: [error] });
}

/** The wallet's reading of a failed commit. */
export function outcomeOf(error: RequestError): Outcome {
  const [first] = error.graphQLErrors;
  if (!first || mayBeDone(error)) return 'unknown';
  if (coded('billsPending', 'loadPending', 'fundTransferPending')(first)) return 'pending';
  return REFUSED_PROOFS.some(([fits]) => fits(first)) ? 'wrong proof' : 'refused';
}
