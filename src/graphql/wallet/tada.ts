import { initGraphQLTada } from 'gql.tada';
import type { UploadFile } from '@/platform/upload/types';
import type { introspection } from '../schemas/wallet';

/** Documents of the wallet service, checked against its schema. */
export const graphql = initGraphQLTada<{
  introspection: introspection;
  scalars: {
    JSON: Record<string, unknown>;
    DisplayInfo: Record<string, string>;
    QRInfo: { amount?: number | null };
    Upload: UploadFile;
  };
  disableMasking: true;
}>();
