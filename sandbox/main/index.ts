import { address } from '../address/resolvers.ts';
import { auth } from '../auth/resolvers.ts';
import { maps } from '../maps/resolvers.ts';
import { quotation } from '../quotation/resolvers.ts';
import type { Service } from '../service.ts';
import { pages } from './pages.ts';
import { PEOPLE } from './people.ts';
import { main } from './resolvers.ts';

/** What all sub-apps need: the login, the profile, the home, places and saved addresses. */
export const superapp: Service = {
  endpoints: [main, auth, address, maps, quotation],
  routes: pages,
  people: PEOPLE,
};
