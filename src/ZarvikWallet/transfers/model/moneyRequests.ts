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

/** All that were ever sent or received, the open ones too. */
const readHistory = async () =>
  (await CLIENT.request(GET_REQUEST_MONEY_HISTORY, { input: { status: null } })).getRequestMoneyHistory;

/** The same as far as it helps: while it can't be read, requests go out without. */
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
  /** What was on record before. */
  earlier?: string[];
}

/** Nobody can tell whether the last such request was sent. */
export class MayBeSent extends RequestError {
  constructor(readonly input: NewRequest) {
    super({ graphQLErrors: [] });
  }
}

/** For all forms: whoever leaves the form after a lost answer and soon fills it in again still means one request. */
let unanswered: Unanswered[] = [];
atSignOut(() => {
  unanswered = [];
});

const [PENDING, DECLINED, CANCELLED] = [0, 2, 3];

/**
 * Whether a request stands that was sent without an answer. Nothing when nobody can tell: what is new and like it may be
 * another one, unless it waits with the same note. One that was declined or cancelled can't be paid any more.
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

/** The friend could pay both, so after a lost answer a like one is only sent `anyway`, also with another note. */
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
