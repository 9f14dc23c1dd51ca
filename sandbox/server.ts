import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { parse } from 'graphql';
import { endpoints } from './endpoints.ts';
import { answer, bearerOf, type Call, type Endpoint, originOf, ServiceError } from './service.ts';
import { openSocket } from './socket.ts';
import { serveWeb } from './web.ts';
import { createWorld, type World } from './world/index.ts';

/** One recorded request: the root field that it asked for, and what came with it. */
export interface RecordedRequest {
  operation: string;
  path: string;
  variables: Record<string, unknown>;
  headers: IncomingMessage['headers'];
}

/**
 * What happens to the next call of an operation instead of a plain answer: the server refuses it, never
 * answers, loses the connection before (`lose`) or after (`drop`) doing the work, or takes its time.
 */
export type Fault =
  | { error: { message: string; code?: string; payload?: Record<string, unknown>; errorFields?: unknown } }
  | 'hang'
  | 'lose'
  | 'drop'
  | { delay: number };

export interface Sandbox {
  url: string;
  world: World;
  requests: RecordedRequest[];
  /** Arranges the fate of the next call of this operation; several queue up. */
  next: (operation: string, fault: Fault) => void;
  /** While false, every call of a service is cut off, as in a tunnel. */
  online: boolean;
  close: () => Promise<void>;
}

interface Options {
  port?: number;
  /** The folder with the built browser app. */
  web?: string;
}

export async function startSandbox({ port = 0, web }: Options = {}): Promise<Sandbox> {
  const world = createWorld();
  const faults = new Map<string, Fault[]>();
  const server = createServer((request, response) => {
    handle(request, response).catch((fault) => {
      console.error('[Sandbox]', fault);
      response.destroy();
    });
  });

  const sandbox: Sandbox = {
    url: '',
    world,
    requests: [],
    next: (operation, fault) => faults.set(operation, [...(faults.get(operation) ?? []), fault]),
    online: true,
    close: () =>
      new Promise((resolve) => {
        socket.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };

  async function handle(request: IncomingMessage, response: ServerResponse) {
    const { pathname } = new URL(request.url ?? '/', 'http://sandbox');
    const endpoint = endpoints.find(({ path }) => path === pathname.replace(/\/$/, ''));
    if (!endpoint || request.method !== 'POST') return serveWeb(web, world, request, response);
    if (!sandbox.online) return breakOff(response);
    const { query, variables = {} } = await readOperation(request);
    const operation = rootField(query);
    sandbox.requests.push({ operation, path: endpoint.path, variables, headers: request.headers });

    const fault = faults.get(operation)?.shift();
    if (fault === 'hang') return;
    if (fault === 'lose') return breakOff(response);
    if (fault && typeof fault === 'object' && 'error' in fault) {
      const { message, code = 'BAD_USER_INPUT', payload = null, errorFields = null } = fault.error;
      return send(request, response, { data: null, errors: [{ message, code, payload, errorFields }] });
    }
    if (fault && typeof fault === 'object') await new Promise((resolve) => setTimeout(resolve, fault.delay));
    const call: Call = {
      world,
      headers: request.headers,
      person: callerOf(endpoint, request, world) as Call['person'],
    };
    const result = await answer(endpoint, { query, variables }, call);
    if (fault === 'drop') return breakOff(response);
    send(request, response, result);
  }

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  const socket = openSocket(server, world);
  sandbox.url = `http://localhost:${(server.address() as AddressInfo).port}`;
  return sandbox;
}

/** Loses the connection in mid-answer. With no answer at all, browsers may send the same request once more. */
function breakOff(response: ServerResponse) {
  response.writeHead(200, { 'content-type': 'application/json', 'content-length': 100 });
  response.write('{', () => response.destroy());
}

function callerOf(endpoint: Endpoint, request: IncomingMessage, world: World) {
  const token = bearerOf(request.headers);
  if (!token) return undefined;
  return endpoint.personOf ? endpoint.personOf(token, world) : world.sessions.get(token);
}

const OWN_ADDRESS = /^\/(pictures|pages|uploads)\//;

/** Answers, with the addresses of the sandbox's own pictures and pages made whole for whoever asked. */
function send(request: IncomingMessage, response: ServerResponse, body: unknown) {
  const origin = originOf(request.headers);
  const text = JSON.stringify(body, (_key, value) =>
    typeof value === 'string' && OWN_ADDRESS.test(value) ? origin + value : value,
  );
  response.writeHead(200, { 'content-type': 'application/json' }).end(text);
}

function rootField(query: string): string {
  try {
    const operation = parse(query, { noLocation: true }).definitions.find(({ kind }) => kind === 'OperationDefinition');
    const [selection] = operation?.kind === 'OperationDefinition' ? operation.selectionSet.selections : [];
    return selection?.kind === 'Field' ? selection.name.value : '';
  } catch {
    return ''; // The service itself answers what is wrong with the text.
  }
}

async function readOperation(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const body = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  if (!type.startsWith('multipart/form-data')) return JSON.parse(body.toString()) as Operation;
  const form = (await new Response(body, { headers: { 'content-type': type } }).formData()) as unknown as Map<
    string,
    unknown
  >;
  const operation = JSON.parse(String(form.get('operations'))) as Operation;
  const map = JSON.parse(String(form.get('map'))) as Record<string, string[]>;
  for (const [field, paths] of Object.entries(map)) {
    for (const path of paths) place(operation, path.split('.'), form.get(field));
  }
  return operation;
}

interface Operation {
  query: string;
  variables?: Record<string, unknown>;
}

function place(target: any, [key, ...rest]: string[], value: unknown) {
  if (key === undefined || !Object.hasOwn(target, key)) throw new ServiceError('A file has no place in the request');
  if (rest.length === 0) target[key] = value;
  else place(target[key], rest, value);
}
