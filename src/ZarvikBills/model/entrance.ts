import { GET_ADVERTISEMENTS } from '@/graphql/billsload/advertisements';
import { GET_BILL_TYPES } from '@/graphql/billsload/billers';
import { GET_FAVORITES_BILLS_ITEMS } from '@/graphql/billsload/favorites';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { type RequestError, toRequestError } from '@/graphql/requestError';
import { pause } from '@/utils/waits';

const SHOWN_FOR = 1500;

/** Returns the error that keeps the service closed, if any. The logo always shows for a moment. */
export async function probe(): Promise<RequestError | undefined> {
  const answer = client.request(GET_BILL_TYPES).then(() => undefined, toRequestError);
  await pause(SHOWN_FOR);
  return answer;
}

export const HOME_ADS = { input: { service: 'BILLS' } };
export const HOME_FAVORITES = { input: { afterCursorId: null, afterCursorUpdatedAt: null } };

/** Sends the home's first requests early. After `probe` the bill types are already known. */
export function askForHome({ knowsTypes }: { knowsTypes: boolean }) {
  if (!knowsTypes) client.askAhead(GET_BILL_TYPES);
  client.askAhead(GET_ADVERTISEMENTS, HOME_ADS);
  client.askAhead(GET_FAVORITES_BILLS_ITEMS, HOME_FAVORITES);
}
