import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/auth';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: { ID: string; JSON: Record<string, unknown> };
}>();
