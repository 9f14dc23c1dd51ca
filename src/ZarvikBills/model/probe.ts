import { GET_BILL_TYPES } from '@/graphql/billsload/billers';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { type RequestError, toRequestError } from '@/graphql/requestError';
import { pause } from '@/utils/waits';

const SHOWN_FOR = 1500;

/** What keeps the service closed, if anything. An answer that comes late shows the logo as long as a quick one. */
export async function probe(): Promise<RequestError | undefined> {
  let isAnswered = false;
  const answer = ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT.request(GET_BILL_TYPES)
    .then(() => undefined, toRequestError)
    .finally(() => {
      isAnswered = true;
    });
  await pause(SHOWN_FOR);
  if (!isAnswered) await answer.then(() => pause(SHOWN_FOR));
  return answer;
}
