import { GET_BILL_TYPES } from '@/graphql/billsload/billers';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { pause } from '@/utils/waits';

const SHOWN_FOR = 1500;

/** Whether the service answers. An answer that comes late gets the same moment on the screen as a quick one. */
export async function probe(): Promise<boolean> {
  let isAnswered = false;
  const answer = ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT.request(GET_BILL_TYPES)
    .then(
      () => true,
      () => false,
    )
    .finally(() => {
      isAnswered = true;
    });
  await pause(SHOWN_FOR);
  if (!isAnswered) await answer.then(() => pause(SHOWN_FOR));
  return answer;
}
