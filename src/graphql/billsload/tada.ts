import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/billsload';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  scalars: { JSON: Record<string, unknown> };
  disableMasking: true;
}>();
