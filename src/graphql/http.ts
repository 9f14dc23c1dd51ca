import { appendFile, type UploadFile } from '@/platform/upload';
import { throughAppReturn } from '@/utils/onAppReturn';
import { hearServiceTime } from '@/utils/serviceTime';
import { atSignOut, withinSession } from '@/utils/sessionLife';
import { lastSetBack, steadyNow } from '@/utils/steadyNow';
import { LostConnection, RequestError } from './requestError';

const ANSWER_TIMEOUT = 30_000;
const UPLOAD_TIMEOUT = 180_000;
const SECOND_TRY_AFTER = 1_000;

/** Names and values, in the order in which they are sent. */
export type FormFields = [string, string | UploadFile][];

interface HttpRequest {
  query?: Record<string, string>;
  headers?: Record<string, string>;
  /** With `json` or `form` it is a POST, else a GET. */
  json?: unknown;
  /** Sent as a multipart form, whose content type the platform sets. */
  form?: FormFields;
  /** `any` hands over an answer that is no JSON as its text; by default it counts as no answer. */
  accept?: 'json' | 'any';
  /** It changes nothing at the service, so it may be sent twice. A GET never does. */
  isReading?: boolean;
}

/** Of all that was sent and may have changed something, its sending and its answer. */
let changes = 0;

/** When something was read, as far as that tells whether it still holds. */
export const readingTime = () => ({ at: steadyNow(), changes });

const NEW_FOR = 10_000;

/**
 * Whether what was read then needn't be read again: only moments have passed, and the app has changed nothing since. How
 * much time has passed over a clock that was set back, nobody can tell.
 */
export const isStillNew = (read: ReturnType<typeof readingTime>, newFor = NEW_FOR) =>
  read.changes === changes && steadyNow() - read.at < newFor && read.at > lastSetBack();

/**
 * Every request of the app goes out here. No answer, a time-out and an error status fail with a `networkError`.
 * What is answered after a sign-out reaches nobody. A reading whose connection is lost is sent once more before
 * anybody hears of it.
 */
export function http<Answer>(url: string, request: HttpRequest = {}): Promise<Answer> {
  const { json, form, isReading = json === undefined && !form } = request;
  return throughAppReturn(
    withinSession(isReading ? sendTwice<Answer>(url, request) : sendChange<Answer>(url, request)),
  );
}

/** What was sent while money was being taken. */
const payments = new Set<Promise<unknown>>();
const takings = new Set<object>();
// After a sign-out none of them ends.
atSignOut(() => takings.clear());

/** Goes around all that takes money: how it ends has to be told before anything else leads somebody away. */
export async function takingMoney<Result>(work: () => Promise<Result>): Promise<Result> {
  const taking = {};
  takings.add(taking);
  try {
    return await work();
  } finally {
    takings.delete(taking);
  }
}

async function sendChange<Answer>(url: string, request: HttpRequest): Promise<Answer> {
  changes += 1;
  const answer = send<Answer>(url, request);
  if (takings.size > 0) payments.add(answer);
  try {
    return await answer;
  } finally {
    payments.delete(answer);
    changes += 1;
  }
}

/** Resolves once no payment waits for its answer, though after a time-out at the latest. */
export async function paymentsAnswered() {
  const timeOut = new Promise((resolve) => setTimeout(resolve, ANSWER_TIMEOUT));
  await Promise.race([Promise.allSettled(payments), timeOut]);
}

async function sendTwice<Answer>(url: string, request: HttpRequest): Promise<Answer> {
  try {
    return await send<Answer>(url, request);
  } catch (fault) {
    if (!((fault as RequestError).networkError instanceof LostConnection)) throw fault;
    // After a sign-out there is no second time.
    await withinSession(new Promise((resolve) => setTimeout(resolve, SECOND_TRY_AFTER)));
    return send<Answer>(url, request);
  }
}

async function send<Answer>(url: string, request: HttpRequest): Promise<Answer> {
  const { query, headers, json, form, accept = 'json' } = request;
  const hasFiles = form?.some(([, field]) => typeof field !== 'string');
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), hasFiles ? UPLOAD_TIMEOUT : ANSWER_TIMEOUT);
  try {
    const body = form ? await multipart(form) : JSON.stringify(json);
    const sentAt = steadyNow();
    const answer = exchange(query ? `${url}?${new URLSearchParams(query)}` : url, {
      method: body ? 'POST' : 'GET',
      headers: json === undefined ? headers : { ...headers, 'content-type': 'application/json' },
      body,
      signal: abort.signal,
    });
    const { ok, status, date, text } = await answer.catch((fault) => {
      throw abort.signal.aborted ? fault : new LostConnection(String(fault));
    });
    if (!ok) throw new Error(`The server answered ${status}`);
    const content = read(text, accept) as Answer;
    // That of a GET may have come out of a cache.
    if (body) hearServiceTime(date, sentAt);
    return content;
  } catch (fault) {
    throw new RequestError({ networkError: fault as Error });
  } finally {
    clearTimeout(timer);
  }
}

async function exchange(url: string, request: RequestInit) {
  const response = await fetch(url, request);
  const { ok, status, headers } = response;
  return { ok, status, date: headers.get('date'), text: await response.text() };
}

function read(text: string, accept: 'json' | 'any'): unknown {
  try {
    return JSON.parse(text);
  } catch (fault) {
    if (accept === 'any') return text;
    throw fault;
  }
}

async function multipart(fields: FormFields): Promise<FormData> {
  const form = new FormData();
  for (const [name, field] of fields) {
    if (typeof field === 'string') form.append(name, field);
    else await appendFile(form, name, field);
  }
  return form;
}
