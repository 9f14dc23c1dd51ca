import { Readable } from 'node:stream';
import { graphqlJob } from '../../../sandbox/jobs.ts';
import { endpointsOf, SERVICES } from '../../../sandbox/registry.ts';
import { createWorld } from '../../../sandbox/world/create.ts';

const SANDBOX = SERVICES.map(({ longPast: _, ...service }) => service);

/** The sandbox without its server: thousands of runs would spend most of their time on the way there. */
export function openBack() {
  const world = createWorld(SANDBOX);
  world.clock.hold();
  const endpoints = endpointsOf(SANDBOX);

  async function reach(address: string, { headers, body }: RequestInit) {
    const { pathname } = new URL(address);
    const endpoint = endpoints.find(({ path }) => path === pathname.replace(/\/$/, ''))!;
    const request = Object.assign(Readable.from([Buffer.from(String(body))]), { headers });
    const answer = await (await graphqlJob(endpoint, request as never, world)).work();
    return answer instanceof Response ? answer : Response.json(answer);
  }

  return { world, reach };
}

export type Back = ReturnType<typeof openBack>;
