import { print } from '@0no-co/graphql.web';
import type { TadaDocumentNode } from 'gql.tada';
import { appendFile, type UploadFile } from '@/platform/upload';
import { RequestError, type ServerError } from './requestError';

/**
 * Where an answer may come from. `network-only` asks the server and keeps the answer for `cache-first`
 * readers; `no-cache` keeps nothing, so it is the one for PINs, passwords and codes.
 */
export type FetchPolicy = 'network-only' | 'cache-first' | 'no-cache';

export type GraphQLDocument<Data, Variables> = TadaDocumentNode<Data, Variables, any>;

interface ClientOptions {
  endpoint: string;
  /** Asked before every request, so that a token written a moment ago is already used. */
  headers: () => Promise<Record<string, string>>;
  /** How a new answer of a root field joins the one kept for the same variables; by default it replaces it. */
  merge?: Record<string, (existing: any, incoming: any) => unknown>;
  subscribe?: Subscribe;
}

export type Subscribe = <Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  variables: Variables,
  listener: { next: (data: Data) => void; error: (error: RequestError) => void },
) => () => void;

const ANSWER_TIMEOUT = 30_000;
const UPLOAD_TIMEOUT = 180_000;

export class GraphQLClient {
  private cache = new Map<string, unknown>();

  constructor(private readonly options: ClientOptions) {}

  async request<Data, Variables>(
    document: GraphQLDocument<Data, Variables>,
    variables?: Variables,
    policy: FetchPolicy = 'network-only',
  ): Promise<Data> {
    const query = print(document);
    const key = query + JSON.stringify(variables ?? {});
    const { cache } = this;
    if (policy === 'cache-first' && cache.has(key)) return cache.get(key) as Data;
    const data = await this.send<Data>(query, (variables ?? {}) as Record<string, unknown>);
    if (policy === 'no-cache' || isMutation(query)) return data;
    const kept = this.join(cache.get(key), data);
    cache.set(key, kept);
    return kept;
  }

  /** The last answer kept for these variables, if there is one. */
  cached<Data, Variables>(document: GraphQLDocument<Data, Variables>, variables?: Variables): Data | undefined {
    return this.cache.get(print(document) + JSON.stringify(variables ?? {})) as Data | undefined;
  }

  subscribe: Subscribe = (document, variables, listener) => {
    if (!this.options.subscribe) throw new Error('This service has no live updates');
    return this.options.subscribe(document, variables, listener);
  };

  /** Answers that are still on their way go into the old cache, and with it. */
  clearCache() {
    this.cache = new Map();
  }

  private async send<Data>(query: string, variables: Record<string, unknown>): Promise<Data> {
    const files = findFiles(variables);
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), files.length > 0 ? UPLOAD_TIMEOUT : ANSWER_TIMEOUT);
    let answer: { data?: Data | null; errors?: ServerError[] };
    try {
      const headers = await this.headers();
      const body = JSON.stringify({ query, variables: files.length > 0 ? withoutFiles(variables) : variables });
      const response = await fetch(this.options.endpoint, {
        method: 'POST',
        headers: files.length > 0 ? headers : { ...headers, 'content-type': 'application/json' },
        body: files.length > 0 ? await multipart(body, files) : body,
        signal: abort.signal,
      });
      if (!response.ok) throw new Error(`The server answered ${response.status}`);
      answer = await response.json();
    } catch (fault) {
      throw new RequestError({ networkError: fault as Error });
    } finally {
      clearTimeout(timer);
    }
    if (answer.errors?.length) throw new RequestError({ graphQLErrors: answer.errors });
    if (!answer.data) throw new RequestError({ networkError: new Error('The server sent an empty answer') });
    return answer.data;
  }

  private async headers(): Promise<Record<string, string>> {
    try {
      return await this.options.headers();
    } catch (fault) {
      console.error('[GraphQL] Headers:', fault);
      return {};
    }
  }

  private join<Data>(existing: unknown, incoming: Data): Data {
    const merge = this.options.merge;
    if (!merge || !existing) return incoming;
    const joined = { ...(incoming as Record<string, unknown>) };
    for (const field of Object.keys(joined)) {
      const rule = merge[field];
      if (rule) joined[field] = rule((existing as Record<string, unknown>)[field], joined[field]);
    }
    return joined as Data;
  }
}

function isMutation(query: string): boolean {
  return query.startsWith('mutation');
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

async function multipart(operations: string, files: FileAt[]): Promise<FormData> {
  const form = new FormData();
  form.append('operations', operations);
  form.append('map', JSON.stringify(Object.fromEntries(files.map(({ path }, index) => [index, [path]]))));
  for (const [index, { file }] of files.entries()) await appendFile(form, String(index), file);
  return form;
}
