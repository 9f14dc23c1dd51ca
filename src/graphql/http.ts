import { appendFile, type UploadFile } from '@/platform/upload';
import { withinSession } from '@/utils/sessionLife';
import { RequestError } from './requestError';

const ANSWER_TIMEOUT = 30_000;
const UPLOAD_TIMEOUT = 180_000;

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
}

/**
 * Every request of the app goes out here. No answer, a time-out and an error status fail with a `networkError`.
 * What is answered after a sign-out reaches nobody.
 */
export function http<Answer>(url: string, request: HttpRequest = {}): Promise<Answer> {
  return withinSession(send<Answer>(url, request));
}

async function send<Answer>(url: string, request: HttpRequest): Promise<Answer> {
  const { query, headers, json, form, accept = 'json' } = request;
  const hasFiles = form?.some(([, field]) => typeof field !== 'string');
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), hasFiles ? UPLOAD_TIMEOUT : ANSWER_TIMEOUT);
  try {
    const body = form ? await multipart(form) : JSON.stringify(json);
    const response = await fetch(query ? `${url}?${new URLSearchParams(query)}` : url, {
      method: body ? 'POST' : 'GET',
      headers: json === undefined ? headers : { ...headers, 'content-type': 'application/json' },
      body,
      signal: abort.signal,
    });
    if (!response.ok) throw new Error(`The server answered ${response.status}`);
    return read(await response.text(), accept) as Answer;
  } catch (fault) {
    throw new RequestError({ networkError: fault as Error });
  } finally {
    clearTimeout(timer);
  }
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
