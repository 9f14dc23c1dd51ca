import type { Server } from 'node:http';
import { subscribe } from 'graphql';
import { useServer as serveSubscriptions } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import { endpoints } from './endpoints.ts';
import { guarded } from './service.ts';
import type { World } from './world/index.ts';

/** Live updates of the main service: subscription resolvers return async iterators. */
export function openSocket(server: Server, world: World) {
  const main = endpoints.find(({ path }) => path === '/main/graphql')!;
  const sockets = new WebSocketServer({ server, path: main.path });
  const running = serveSubscriptions(
    {
      schema: main.schema,
      roots: { subscription: guarded(main) },
      subscribe,
      context: ({ connectionParams }) => {
        const token = String(connectionParams?.Authorization ?? '').replace(/^Bearer /, '');
        return { world, headers: {}, person: world.sessions.get(token) };
      },
    },
    sockets,
  );
  return { close: () => running.dispose() };
}
