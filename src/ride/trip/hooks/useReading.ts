import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useLater } from '@/common/hooks/useLater';
import { openGoPrompt } from '@/common/overlay/requests';
import type { GraphQLDocument } from '@/graphql/client';
import { ZARVIK_GO_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import type { RequestError } from '@/graphql/requestError';
import type { RequestOptions } from '@/graphql/requester';
import { GET_TRIP, GET_TRIPS_CONSUMER, type Trip } from '@/graphql/ride/trips';
import { useRequest } from '@/graphql/useRequest';
import { useNewest } from '@/utils/useNewest';
import { tellFailure } from '../../shared/model/rideErrors';
import { liveScreenOf } from '../../shared/model/rideStack';
import { endOutage, tellFailedReading } from '../model/outage';

const PAUSE = 3000;
/** A service that has refused needs a longer pause than a lost connection. */
const PAUSE_AFTER_REFUSAL = 15_000;

/** A request that a screen makes by itself while it follows a trip. */
export function useReading<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  { onCompleted, onError, ...options }: RequestOptions<Data, Variables> = {},
) {
  return useRequest(document, {
    newestOnly: true,
    ...options,
    onCompleted(data, variables) {
      endOutage();
      onCompleted?.(data, variables);
    },
    onError(error, variables) {
      tellFailedReading(error);
      onError?.(error, variables);
    },
  });
}

/**
 * Reads the trip that is under way. If there is none, reads how the followed trip has ended. Tries until there is an
 * answer, because nothing else would report a missed end. Once the trip `hasEnded` for the passenger, nothing is read
 * any more.
 */
export function useTripReading(followed: Trip, hasEnded: boolean, onRead: (trip: Trip | undefined) => void) {
  const later = useLater();
  const isRefused = useRef(false);
  function onError(error: RequestError) {
    const isRefusal = !error.networkError;
    if (isRefusal && !isRefused.current) tellFailure(error);
    isRefused.current ||= isRefusal;
    later.drop();
    later.after(isRefusal ? PAUSE_AFTER_REFUSAL : PAUSE, read);
  }
  function know(trip: Trip | undefined) {
    isRefused.current = false;
    onRead(trip);
  }
  /** On a slow connection, this answer may be older than the latest news from the live feed. */
  const isOutdated = ({ id, logs }: Trip) => id === followed.id && logs.length < followed.logs.length;
  const tell = (trip: Trip) => isOutdated(trip) || know(trip);
  const [readEnd, end] = useReading(GET_TRIP, {
    client,
    onCompleted: ({ getTrip }) => (getTrip ? tell(getTrip) : know(undefined)),
    onError,
  });
  const [readUnderWay, underWay] = useReading(GET_TRIPS_CONSUMER, {
    client,
    onCompleted({ getTripsConsumer: trips }) {
      // The list also has expired searches, for a while.
      const live = trips.find(liveScreenOf);
      if (live) tell(live);
      else readEnd({ input: { id: followed.id } });
    },
    onError,
  });
  const isOver = useNewest(hasEnded);
  const read = useCallback(() => {
    if (!isOver.current) readUnderWay({ input: { tag: 'ONGOING' } });
  }, [isOver, readUnderWay]);

  function forget() {
    later.drop();
    underWay.reset();
    end.reset();
  }
  const stop = useEffectEvent(forget);
  useEffect(() => {
    if (!hasEnded) return;
    stop();
    // An older error no longer matters: a cancellation that seemed to fail may even have arrived.
    openGoPrompt.set(null);
  }, [hasEnded]);
  return [read, forget] as const;
}
