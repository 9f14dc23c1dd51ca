import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/food';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: { ID: string; Key: string | number };
}>();
