import { print } from '@0no-co/graphql.web';
import type { Client } from 'graphql-ws/client';
import { HOST_PORT, PROTOCOL } from '@/buildInfo';
import { getItem } from '@/platform/storage';
import type { Subscribe } from './client';
import { RequestError, toRequestError } from './requestError';

let socket: Promise<Client> | undefined;

/** Connects at the first subscription, as whoever is signed in then. */
function connect(): Promise<Client> {
  socket ??= import('graphql-ws/client').then(({ createClient }) =>
    createClient({
      url: `${PROTOCOL === 'https' ? 'wss' : 'ws'}://${HOST_PORT}/graphql`,
      retryAttempts: Number.POSITIVE_INFINITY,
      shouldRetry: () => true,
      connectionParams: async () => {
        const token = await getItem('accessToken');
        return { Authorization: token ? `Bearer ${token}` : '' };
      },
    }),
  );
  return socket;
}

export const subscribe: Subscribe = (document, variables, listener) => {
  let ended = false;
  let stop = () => {};
  connect()
    .then((client) => {
      if (ended) return;
      stop = client.subscribe<Record<string, unknown>>(
        { query: print(document), variables: variables as Record<string, unknown> },
        {
          next: ({ data, errors }) => {
            if (ended) return;
            if (errors?.length) listener.error(new RequestError({ graphQLErrors: [...errors] }));
            else if (data) listener.next(data as never);
          },
          error: (fault) => !ended && listener.error(toRequestError(fault)),
          complete: () => {},
        },
      );
    })
    .catch((fault) => !ended && listener.error(toRequestError(fault)));
  return () => {
    ended = true;
    stop();
  };
};

export function closeSocket() {
  socket?.then((client) => client.dispose());
  socket = undefined;
}
