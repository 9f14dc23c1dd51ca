import { print } from '@0no-co/graphql.web';
import type { TadaDocumentNode } from 'gql.tada';
import { getItem } from '@/platform/storage';
import type { UploadFile } from '@/platform/upload';
import { sessionHasExpired } from '@/utils/sessionLife';
import { steadyNow } from '@/utils/steadyNow';
import { type FormFields, http, isStillNew, readingTime } from './http';
import { RequestError, SESSION_EXPIRED, type ServerError } from './requestError';

/**
 * Where an answer may come from. `network-only` asks the server and keeps the answer for `cache-first`
 * readers; `no-cache` keeps nothing, so it is the one for PINs, passwords and codes. `just-read` only asks when
 * the kept answer is older than a few seconds, or the app has changed something since, at whatever service.
 */
export type FetchPolicy = 'network-only' | 'cache-first' | 'no-cache' | 'just-read';

export type GraphQLDocument<Data, Variables> = TadaDocumentNode<Data, Variables, any>;

interface ClientOptions {
  endpoint: string;
  /** Asked before every request, so that a token written a moment ago is already used. */
  headers: () => Promise<Record<string, string>>;
  subscribe?: Subscribe;
  /** Its tokens are other ones than the app's: when they expire, the person is still signed in. */
  hasOwnSession?: boolean;
}

export type Subscribe = <Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  variables: Variables,
  listener: {
    next: (data: Data) => void;
    error: (error: RequestError) => void;
    /** The line stands, for the first time or again: what has changed until now is never told, and has to be read. */
    open?: () => void;
  },
) => () => void;

type Answer<Data> = { data?: Data | null; errors?: ServerError[] } | null;

/**
 * Queries that do something all the same: they use up a try or a code, send a text message or an e-mail, count, or
 * open a payment. After a lost answer nobody but the person may send them again.
 */
const ACTING_QUERIES = [
  'getVerifyMPIN',
  'verifyPinCode',
  'getVerifyZarvikWalletPIN',
  'getVerifySignature',
  'getForgotAndRecoverOTPCode',
  'verifyForgotAndRecoverOTP',
  'getLinkAccountOTP',
  'verifyLinkAccountOTP',
  'getBdoLinkOTP',
  'getGcashLinkOTP',
  'getVerificationCode',
  'checkVerificationCode',
  'postContactUs',
  'postCategorySearchCounter',
  'getPayVornaInitiatePaymentUrl',
];
const ACTS = new RegExp(`\\b(${ACTING_QUERIES.join('|')})\\b`);

/** Mutations that only check or compute something: what was read before them still holds. */
const READING_MUTATIONS = [
  'postCheckIncomingWalletLimit',
  'postCheckOutgoingWalletLimit',
  'postComputeProcessingFee',
  'postComputeConvenienceFee',
];
const READS = new RegExp(`\\b(${READING_MUTATIONS.join('|')})\\b`);

interface Kept {
  /** Each reader gets a copy of its own, and can change nobody else's. */
  text: string;
  read: ReturnType<typeof readingTime>;
}

/** Searches and pages would otherwise pile up for as long as the app runs. */
const MOST_KEPT = 200;

export class GraphQLClient {
  private cache = new Map<string, Kept>();
  private askedAhead = new Map<string, { answer: Promise<unknown>; read: Kept['read'] }>();

  constructor(private readonly options: ClientOptions) {}

  async request<Data, Variables>(
    document: GraphQLDocument<Data, Variables>,
    variables?: Variables,
    policy: FetchPolicy = 'network-only',
  ): Promise<Data> {
    const query = print(document);
    const key = keyOf(query, variables);
    const { cache } = this;
    const kept = cache.get(key);
    if (kept && (policy === 'cache-first' || (policy === 'just-read' && isStillNew(kept.read)))) {
      return JSON.parse(kept.text);
    }
    const ahead = this.askedAhead.get(key);
    this.askedAhead.delete(key);
    const isWanted = ahead && isStillNew(ahead.read);
    const read = isWanted ? ahead.read : readingTime();
    const data = (isWanted && (await ahead.answer)) || (await this.send(query, variables));
    if (policy !== 'no-cache' && !isMutation(query)) keep(cache, key, { text: JSON.stringify(data), read });
    return data as Data;
  }

  /**
   * Sends what a screen that is about to open will ask first, with the press that leads there. Its request then takes
   * this one over, once.
   */
  askAhead<Variables>(document: GraphQLDocument<unknown, Variables>, variables?: Variables) {
    const query = print(document);
    if (!isReading(query)) throw new Error('Only what changes nothing can be asked ahead');
    const key = keyOf(query, variables);
    const before = this.askedAhead.get(key);
    if (before && isStillNew(before.read)) return;
    // On a slow line it ages only once it is here.
    const read = { ...readingTime(), at: Number.POSITIVE_INFINITY };
    const answer = this.send(query, variables, true)
      // What is refused, perhaps only for an old token, is no answer: the screen asks for itself, and hears why.
      .catch((error: RequestError) => {
        if (error.networkError) throw error;
      })
      .finally(() => {
        read.at = steadyNow();
      });
    const asked = { answer, read };
    this.askedAhead.set(key, asked);
    answer.catch(() => this.askedAhead.get(key) === asked && this.askedAhead.delete(key));
  }

  /** The last answer kept for these variables, if there is one. */
  cached<Data, Variables>(document: GraphQLDocument<Data, Variables>, variables?: Variables): Data | undefined {
    const kept = this.cache.get(keyOf(print(document), variables));
    return kept && JSON.parse(kept.text);
  }

  subscribe: Subscribe = (document, variables, listener) => {
    if (!this.options.subscribe) throw new Error('This service has no live updates');
    return this.options.subscribe(document, variables, listener);
  };

  /** Answers that are still on their way go into the old cache, and with it. */
  clearCache() {
    this.cache = new Map();
    this.askedAhead.clear();
  }

  private async send(query: string, variables: unknown = {}, isAhead = false): Promise<unknown> {
    const files = findFiles(variables);
    const body = files.length > 0 ? { form: withFiles(query, variables, files) } : { json: { query, variables } };
    const headers = await this.headers();
    const answer = await http<Answer<unknown>>(this.options.endpoint, {
      headers,
      isReading: isReading(query),
      ...body,
    });
    if (answer?.errors?.length) {
      if (!isAhead && (await this.endsSession(answer.errors, headers))) await sessionHasExpired();
      throw new RequestError({ graphQLErrors: answer.errors });
    }
    if (!answer?.data) throw new RequestError({ networkError: new Error('The server sent an empty answer') });
    return answer.data;
  }

  /** Not for what was sent when nobody was signed in, or still in the name of an earlier session. */
  private async endsSession(errors: ServerError[], { authorization }: Record<string, string>): Promise<boolean> {
    if (this.options.hasOwnSession || !errors.some(({ message }) => message === SESSION_EXPIRED)) return false;
    // Not the token says who is signed in: a phone can lose it alone.
    return Boolean(await getItem('userId')) && authorization === (await this.headers()).authorization;
  }

  private async headers(): Promise<Record<string, string>> {
    try {
      return await this.options.headers();
    } catch (fault) {
      console.error('[GraphQL] Headers:', fault);
      return {};
    }
  }
}

function keyOf(query: string, variables?: unknown): string {
  return query + JSON.stringify(variables ?? {});
}

/** The answer that came longest ago makes room. */
function keep(cache: Map<string, Kept>, key: string, answer: Kept) {
  cache.delete(key);
  cache.set(key, answer);
  const [oldest = ''] = cache.keys();
  if (cache.size > MOST_KEPT) cache.delete(oldest);
}

function isMutation(query: string): boolean {
  return query.startsWith('mutation');
}

/** It changes nothing at its service, so it may be sent twice, or ahead of its time. */
function isReading(query: string): boolean {
  return isMutation(query) ? READS.test(query) : !ACTS.test(query);
}

type FileAt = { path: string; file: UploadFile };

function isFile(value: unknown): value is UploadFile {
  return typeof value === 'object' && value !== null && 'uri' in value && 'name' in value && 'type' in value;
}

function findFiles(value: unknown, path = 'variables'): FileAt[] {
  if (isFile(value)) return [{ path, file: value }];
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([key, inner]) => findFiles(inner, `${path}.${key}`));
}

function withoutFiles(value: unknown): unknown {
  if (isFile(value)) return null;
  if (Array.isArray(value)) return value.map(withoutFiles);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, withoutFiles(inner)]));
}

function withFiles(query: string, variables: unknown, files: FileAt[]): FormFields {
  return [
    ['operations', JSON.stringify({ query, variables: withoutFiles(variables) })],
    ['map', JSON.stringify(Object.fromEntries(files.map(({ path }, index) => [index, [path]])))],
    ...files.map(({ file }, index): FormFields[number] => [String(index), file]),
  ];
}
