import { initGraphQLTada } from 'gql.tada';
import type { UploadFile } from '@/platform/upload/types';
import type { introspection } from '../schemas/enterprise';

/** Documents of the wallet's enterprise service, checked against its schema. */
export const graphql = initGraphQLTada<{
  introspection: introspection;
  scalars: { Upload: UploadFile };
  disableMasking: true;
}>();
