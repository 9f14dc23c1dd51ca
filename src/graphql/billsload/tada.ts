import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/billsload';

/** Documents of the bills-and-load service, checked against its schema. */
export const graphql = initGraphQLTada<{
  introspection: introspection;
  scalars: { JSON: Record<string, unknown> };
  disableMasking: true;
}>();
