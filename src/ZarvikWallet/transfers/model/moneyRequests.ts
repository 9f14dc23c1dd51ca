import type { VariablesOf } from 'gql.tada';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { mayBeDone, RequestError, toRequestError } from '@/graphql/requestError';
import { sendOnce } from '@/graphql/sendOnce';
import {
  GET_REQUEST_MONEY_HISTORY,
  GET_REQUEST_MONEY_PENDING_RECEIVED,
  GET_REQUEST_MONEY_PENDING_SENT,
  PATCH_DELETE_REQUEST_MONEY,
  POST_DENIED_REQUEST_MONEY,
  POST_REQUEST_MONEY,
} from '@/graphql/wallet/moneyRequests';
import { passedSince, serviceTime } from '@/utils/serviceTime';
import { atSignOut } from '@/utils/sessionLife';

type NewRequest = NonNullable<VariablesOf<typeof POST_REQUEST_MONEY>['input']>;
type Decline = NonNullable<VariablesOf<typeof POST_DENIED_REQUEST_MONEY>['input']>;

export async function askRequests(isSent: boolean) {
  const edges = isSent
    ? (await CLIENT.request(GET_REQUEST_MONEY_PENDING_SENT)).getRequestMoneyPendingSent
    : (await CLIENT.request(GET_REQUEST_MONEY_PENDING_RECEIVED)).getRequestMoneyPendingReceived;
  return { edges, pageInfo: { hasNextPage: false } };
}

/** All requests that were ever sent or received, also the open ones. */
const readHistory = async () =>
  (await CLIENT.request(GET_REQUEST_MONEY_HISTORY, { input: { status: null } })).getRequestMoneyHistory;

/** Reads the history, which only helps: if the service fails to give it, requests are sent without it. */
async function readIfPossible() {
  try {
    return await readHistory();
  } catch (fault) {
    if (toRequestError(fault).networkError) throw fault;
    return undefined;
  }
}

const HOUR = 3_600_000;

interface Unanswered extends Omit<NewRequest, 'note'> {
  sentAt: number;
  /** The ids of the requests that were there before. */
  earlier?: string[];
}

/** The last such request may have been sent: nobody can tell. */
export class MayBeSent extends RequestError {
  constructor(readonly input: NewRequest) {
    super({ graphQLErrors: [] });
  }
}

/** Kept outside the form: somebody who soon fills it in again after a lost answer still means the same request. */
let unanswered: Unanswered[] = [];
atSignOut(() => {
  unanswered = [];
});

const [PENDING, DECLINED, CANCELLED] = [0, 2, 3];

/**
 * Whether a request without an answer has arrived; undefined when nobody can tell. A new one for the same amount may be
 * another, unless it is open and has the same note. Declined and cancelled ones can't be paid, so they don't count.
 */
async function hasArrived({ sourceAccountId, amount, earlier }: Unanswered, note: NewRequest['note']) {
  const history = earlier && (await readIfPossible());
  const like = history?.filter(
    ({ id, status, ...sent }) =>
      !earlier?.includes(id) &&
      sent.sourceAccountId === sourceAccountId &&
      Number(sent.amount) === amount &&
      status !== DECLINED &&
      status !== CANCELLED,
  );
  if (like?.length === 0) return false;
  const isThis = like?.some(({ status, destinationRemarks }) => status === PENDING && destinationRemarks === note);
  return isThis || undefined;
}

/** After a lost answer, a request for the same amount is only sent `anyway`, as the friend could pay both. */
export async function requestMoney(input: NewRequest, anyway = false) {
  const { sourceAccountId, amount, note } = input;
  const isLike = (sent: Unanswered) => sent.sourceAccountId === sourceAccountId && sent.amount === amount;
  const last = unanswered.find((sent) => !anyway && isLike(sent) && passedSince(sent.sentAt) < HOUR);
  const isSent = last && (await hasArrived(last, note));
  if (last && isSent === undefined) throw new MayBeSent(input);
  unanswered = unanswered.filter((sent) => !isLike(sent));
  if (isSent) return true;

  const earlier = (await readIfPossible())?.map(({ id }) => id);
  const request = { sourceAccountId, amount, earlier, sentAt: serviceTime() };
  try {
    await CLIENT.request(POST_REQUEST_MONEY, { input });
  } catch (fault) {
    if (!mayBeDone(fault)) throw fault;
    if (!(await hasArrived(request, note).catch(() => false))) {
      unanswered.push(request);
      throw fault;
    }
  }
  return true;
}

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
