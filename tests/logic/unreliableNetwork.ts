import type { Sandbox } from '../../sandbox/server.ts';

export type Random = () => number;

/** The same numbers between 0 and 1 for the same seed. */
export function randomFrom(seed: number): Random {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export function pick<Choice>(random: Random, choices: readonly Choice[]): Choice {
  return choices[Math.floor(random() * choices.length)]!;
}

export const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const LONGEST_DELAY = 4;

/** What can become of a request, and whether the server still does the work. */
const MISHAPS = {
  /** Never arrives. */
  lost: async () => {
    throw new TypeError('The network is gone');
  },
  /** The work is done, and the connection breaks before the answer. */
  dropped: async (send: () => Promise<Response>) => {
    await send();
    throw new TypeError('The connection was cut');
  },
  /** The app has stopped waiting when the request gets there at last. */
  late: async (send: () => Promise<Response>, random: Random, later: Promise<unknown>[]) => {
    later.push(pause(random() * 5 * LONGEST_DELAY).then(send));
    throw new TypeError('No answer in time');
  },
  /** Something between the app and the service fails after the work was done. */
  badGateway: async (send: () => Promise<Response>) => {
    await send();
    return new Response('Bad gateway', { status: 502 });
  },
  /** The service itself fails after the work was done. */
  crashed: async (send: () => Promise<Response>) => {
    await send();
    return Response.json({ errors: [{ message: 'Internal server error', code: 'INTERNAL_SERVER_ERROR' }] });
  },
};

/** Takes the place of `fetch` between the app's clients and a sandbox. */
export function unreliableNetwork(sandbox: Sandbox, random: Random, log: (event: string) => void) {
  const later: Promise<unknown>[] = [];
  const network = {
    /** How often something goes wrong, from 0 to 1. */
    trouble: 0,
    fetch: async (address: string | URL | Request, { signal: _, ...init }: RequestInit = {}) => {
      const send = () => fetchNow(sandbox.url + new URL(String(address)).pathname, init);
      await pause(random() * LONGEST_DELAY);
      if (random() >= network.trouble) return send();
      const mishap = pick(random, Object.keys(MISHAPS) as (keyof typeof MISHAPS)[]);
      log(`  (${mishap})`);
      return MISHAPS[mishap](send, random, later);
    },
    /** Resolves when nothing is on its way any more. */
    quiet: () => Promise.all(later),
  };
  return network;
}

const fetchNow = globalThis.fetch;
