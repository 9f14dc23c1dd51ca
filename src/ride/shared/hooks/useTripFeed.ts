import { useEffect, useEffectEvent } from 'react';
import { ZARVIKGO_SUBSCRIPTION_CLIENT } from '@/graphql/ride/liveFeed';
import { ON_TRIP_UPDATE, type Trip } from '@/graphql/ride/trips';
import { store, useAppSelector } from '@/store';
import { setBooking } from '../model/bookingState';

const PAUSE = 3000;

interface TripFeed {
  onTrip: (trip: Trip) => void;
  /** The channel was lost and is opened again: what happened meanwhile has to be read. */
  onGap?: () => void;
  skip?: boolean;
}

/** Every change of the person's trips, for as long as the screen is there. */
export function useTripFeed({ onTrip, onGap, skip = false }: TripFeed) {
  const consumerUserId = useAppSelector((state) => state.session.user.id);
  const hear = useEffectEvent(onTrip);
  const catchUp = useEffectEvent(() => onGap?.());

  useEffect(() => {
    if (skip) return;
    let pause: ReturnType<typeof setTimeout> | undefined;
    const subscribe = (): (() => void) =>
      ZARVIKGO_SUBSCRIPTION_CLIENT.subscribe(
        ON_TRIP_UPDATE,
        { consumerUserId },
        {
          next: ({ onTripUpdate }) => hear(onTripUpdate),
          error: () => {
            pause = setTimeout(() => {
              catchUp();
              unsubscribe = subscribe();
            }, PAUSE);
          },
        },
      );
    let unsubscribe = subscribe();
    return () => {
      clearTimeout(pause);
      unsubscribe();
    };
  }, [consumerUserId, skip]);
}

/**
 * Keeps the stored trip up to date between its finding and its screen. The search screen tells of a driver only when
 * it hears of the acceptance itself, so it must not be opened for a trip that has one.
 */
export function useFreshBooking(active: boolean) {
  useTripFeed({
    skip: !active,
    onTrip: (trip) => trip.id === store.getState().zarvikGo.booking?.id && setBooking(trip),
  });
}
