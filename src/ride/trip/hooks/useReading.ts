import { useCallback } from 'react';
import { useLater } from '@/common/hooks/useLater';
import type { GraphQLDocument } from '@/graphql/client';
import { ZARVIK_GO_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import type { RequestOptions } from '@/graphql/requester';
import { GET_TRIP, GET_TRIPS_CONSUMER, type Trip } from '@/graphql/ride/trips';
import { useRequest } from '@/graphql/useRequest';
import { atSignOut } from '@/utils/sessionLife';
import { onErrorAppSync } from '../../shared/model/rideErrors';

const PAUSE = 3000;

/** Readings come back every few seconds: an outage is told by the first that fails, until one succeeds again. */
let outageIsTold = false;
atSignOut(() => {
  outageIsTold = false;
});

/** What a screen that follows a trip asks by itself. */
export function useReading<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  { onCompleted, onError, ...options }: RequestOptions<Data, Variables> = {},
) {
  return useRequest(document, {
    newestOnly: true,
    ...options,
    onCompleted(data, variables) {
      outageIsTold = false;
      onCompleted?.(data, variables);
    },
    onError(error, variables) {
      if (!outageIsTold) onErrorAppSync(error);
      outageIsTold = true;
      onError?.(error, variables);
    },
  });
}

/**
 * Reads the trip under way or, when there is none any more, what became of the followed one. Goes on until it is
 * known: what is missed here is told nowhere else.
 */
export function useTripReading(followed: Trip, onRead: (trip: Trip | undefined) => void) {
  const later = useLater();
  function onError() {
    later.drop();
    later.after(PAUSE, read);
  }
  /** On a slow line, the live feed may have told more by now. */
  const isOutdated = ({ id, logs }: Trip) => id === followed.id && logs.length < followed.logs.length;
  const tell = (trip: Trip) => isOutdated(trip) || onRead(trip);
  const [readEnd, end] = useReading(GET_TRIP, {
    client,
    onCompleted: ({ getTrip }) => (getTrip ? tell(getTrip) : onRead(undefined)),
    onError,
  });
  const [readUnderWay, underWay] = useReading(GET_TRIPS_CONSUMER, {
    client,
    onCompleted: ({ getTripsConsumer: [first] }) => (first ? tell(first) : readEnd({ input: { id: followed.id } })),
    onError,
  });
  const read = useCallback(() => void readUnderWay({ input: { tag: 'ONGOING' } }), [readUnderWay]);

  function forget() {
    later.drop();
    underWay.reset();
    end.reset();
  }
  return [read, forget] as const;
}
