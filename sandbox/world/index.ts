import type { Clock } from './clock.ts';
import type { ServiceAccess } from './menu.ts';
import type { Person } from './people.ts';

export type { Person } from './people.ts';

/** Everything that the services know, in memory: a new world for every start and every test. */
export interface World {
  people: Person[];
  /** Who is signed in, by bearer token. */
  sessions: Map<string, Person>;
  /** The session behind each token of the wallet's enterprise endpoint. */
  enterpriseTokens: Map<string, string>;
  /** The app's global settings, all of them texts. */
  settings: Record<string, string>;
  /** What the services menu is made of, the same for everybody. */
  services: ServiceAccess[];
  /** Whether the running app version may go on. */
  appVersion: { isCurrent: boolean; enabled: boolean };
  /** Pictures that people sent, by the path under which they are shown. */
  uploads: Map<string, File>;
  clock: Clock;
}

const states = new WeakMap<World, Map<unknown, unknown>>();

/** A service's own records in this world, made at their first use: `stateOf(world, createBillers)`. */
export function stateOf<State>(world: World, create: (world: World) => State): State {
  const own = states.get(world) ?? new Map<unknown, unknown>();
  states.set(world, own);
  if (!own.has(create)) own.set(create, create(world));
  return own.get(create) as State;
}
