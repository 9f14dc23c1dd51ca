import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/gateway';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: { ID: string };
}>();
