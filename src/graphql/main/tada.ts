import { initGraphQLTada } from 'gql.tada';
import type { UploadFile } from '@/platform/upload/types';
import type { introspection } from '../schemas/main';

export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: { ID: string; JSON: unknown; Upload: UploadFile };
}>();
