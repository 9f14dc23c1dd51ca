import type { Endpoint, Service } from './service.ts';
import * as registered from './services.ts';

export const SERVICES: Service[] = Object.values(registered);

/** The endpoints of these services, each with the root fields that the others answer on it. */
export function endpointsOf(services: Service[]): Endpoint[] {
  return services
    .flatMap(({ endpoints = [] }) => endpoints)
    .map((endpoint) => ({
      ...endpoint,
      resolvers: Object.assign({}, endpoint.resolvers, ...services.map(({ adds }) => adds?.[endpoint.path])),
    }));
}
