import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/ride';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: { ID: string };
}>();
