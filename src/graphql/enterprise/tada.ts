import { initGraphQLTada } from 'gql.tada';
import type { UploadFile } from '@/platform/upload/types';
import type { introspection } from '../schemas/enterprise';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  scalars: { Upload: UploadFile };
  disableMasking: true;
}>();
