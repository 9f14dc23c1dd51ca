import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/wallet';

/** Documents of the wallet service, checked against its schema. */
export const graphql = initGraphQLTada<{
  introspection: introspection;
  scalars: { JSON: Record<string, unknown>; DisplayInfo: Record<string, string> };
  disableMasking: true;
}>();
