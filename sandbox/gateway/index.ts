import { readSchema, type Service } from '../service.ts';
import { insuranceResolvers } from './insurance.ts';

/** The gateway of shared services. */
export const gateway: Service = {
  endpoints: [
    {
      path: '/gateway/graphql',
      schema: readSchema('gateway'),
      resolvers: insuranceResolvers,
      key: 'sandbox-service-gateway',
    },
  ],
};
