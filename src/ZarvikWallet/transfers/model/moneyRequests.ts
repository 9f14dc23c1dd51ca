import type { VariablesOf } from 'gql.tada';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';
import {
  GET_REQUEST_MONEY_HISTORY,
  GET_REQUEST_MONEY_PENDING_RECEIVED,
  GET_REQUEST_MONEY_PENDING_SENT,
  PATCH_DELETE_REQUEST_MONEY,
  POST_DENIED_REQUEST_MONEY,
  POST_REQUEST_MONEY,
} from '@/graphql/wallet/moneyRequests';
import { atSignOut } from '@/utils/sessionLife';

type NewRequest = NonNullable<VariablesOf<typeof POST_REQUEST_MONEY>['input']>;
type Decline = NonNullable<VariablesOf<typeof POST_DENIED_REQUEST_MONEY>['input']>;

export async function askRequests(isSent: boolean) {
  const edges = isSent
    ? (await CLIENT.request(GET_REQUEST_MONEY_PENDING_SENT)).getRequestMoneyPendingSent
    : (await CLIENT.request(GET_REQUEST_MONEY_PENDING_RECEIVED)).getRequestMoneyPendingReceived;
  return { edges, pageInfo: { hasNextPage: false } };
}

/** All that were ever sent or received, the open ones too. */
const readHistory = async () =>
  (await CLIENT.request(GET_REQUEST_MONEY_HISTORY, { input: { status: null } })).getRequestMoneyHistory;

/**
 * The friend could pay both, so a request whose answer was lost is told from like ones by being new. It may be paid,
 * declined or cancelled by then.
 */
function createRequester() {
  let earlier: string[] | undefined;
  return sendOnce(
    // Another note makes no other request.
    async ({ sourceAccountId, amount }: Omit<NewRequest, 'note'>, note: string) => {
      earlier ??= (await readHistory()).map(({ id }) => id);
      await CLIENT.request(POST_REQUEST_MONEY, { input: { sourceAccountId, amount, note } });
      earlier = undefined;
      return true;
    },
    async ({ sourceAccountId, amount }) => {
      const found = (await readHistory()).some(
        (sent) =>
          earlier?.includes(sent.id) === false &&
          sent.sourceAccountId === sourceAccountId &&
          Number(sent.amount) === amount,
      );
      if (found) earlier = undefined;
      return found || undefined;
    },
  );
}

/** One for all forms: whoever leaves the form after a lost answer and fills it in again still means one request. */
let requester = createRequester();
atSignOut(() => {
  requester = createRequester();
});
export const requestMoney: typeof requester = (...request) => requester(...request);

const [DECLINED, CANCELLED] = [2, 3];

async function hasEndedAs(ending: number, requestId: string) {
  return (await readHistory()).some(({ id, status }) => id === requestId && status === ending) || undefined;
}

export function requestDecliner() {
  return sendOnce(
    async (input: Decline) => {
      await CLIENT.request(POST_DENIED_REQUEST_MONEY, { input });
      return true;
    },
    ({ requestMoneyId }) => hasEndedAs(DECLINED, requestMoneyId),
  );
}

export function requestCanceller() {
  return sendOnce(
    async (requestMoneyId: string) => {
      await CLIENT.request(PATCH_DELETE_REQUEST_MONEY, { input: { requestMoneyId } });
      return true;
    },
    (requestMoneyId) => hasEndedAs(CANCELLED, requestMoneyId),
  );
}
