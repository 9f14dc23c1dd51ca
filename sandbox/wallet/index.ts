import { enterprise } from '../enterprise/resolvers.ts';
import type { Service } from '../service.ts';
import { recallPast } from './past.ts';
import { PEOPLE } from './people.ts';
import { wallet } from './resolvers.ts';

export const wallets: Service = {
  endpoints: [wallet, enterprise],
  people: PEOPLE,
  past: recallPast,
};
