import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useLater } from '@/common/hooks/useLater';
import { usePayment } from '@/common/payment/usePayment';
import { ZARVIK_GO_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_TRIPS_CONSUMER, TRIP_REQUEST_ACCEPT, TRIP_REQUEST_REJECT, type Trip } from '@/graphql/ride/trips';
import { useRequest } from '@/graphql/useRequest';
import { useAppSelector } from '@/store';
import { useTripFeed } from '../../shared/hooks/useTripFeed';
import { resetBooking, setBooking } from '../../shared/model/bookingState';
import { onErrorAppSync } from '../../shared/model/rideErrors';
import { rebookPayment } from '../../shared/model/ridePayments';
import { type SearchStep, searchEventSteps, searchListSteps } from '../model/tripRules';
import { anyBusyText, type BusyText } from '../model/tripWords';
import { useBooking, useDriverProfile } from './useBooking';

/** Follows a booked trip until a driver has accepted it, and searches again when nobody has. */
export function useDriverSearch() {
  const booking = useBooking();
  const userHash = useAppSelector((state) => state.session.userHash);
  const { driverData, readDriver } = useDriverProfile(booking);
  /** There once the search has expired. */
  const [busyText, setBusyText] = useState<BusyText>();
  const [driverFound, setDriverFound] = useState(false);
  const [offerOpen, setOfferOpen] = useState(false);
  const later = useLater();

  const [readTrips, trips] = useRequest(GET_TRIPS_CONSUMER, {
    client,
    newestOnly: true,
    onCompleted({ getTripsConsumer: [first] }) {
      const { now, aSecondLater } = searchListSteps(first);
      act(now, first);
      later.after(1000, () => act(aSecondLater, first));
    },
    onError: onErrorAppSync,
  });
  const askAgain = useCallback(() => void readTrips({ input: { tag: 'ONGOING' } }), [readTrips]);
  useFocusEffect(askAgain);
  useTripFeed({ onTrip: (trip) => act(searchEventSteps(trip), trip), onGap: askAgain });

  function act(steps: SearchStep[], trip = booking) {
    const actions: Record<SearchStep, () => unknown> = {
      store: () => setBooking(trip),
      'read driver': () => readDriver(trip),
      'announce driver': () => setDriverFound(true),
      'open offer': () => setOfferOpen(true),
      'close offer': () => setOfferOpen(false),
      expire: () => setBusyText(anyBusyText()),
      'ask again': askAgain,
    };
    for (const step of steps) actions[step]();
  }

  const answered = { client, onCompleted: () => setOfferOpen(false) };
  const [accept] = useRequest(TRIP_REQUEST_ACCEPT, answered);
  const [reject] = useRequest(TRIP_REQUEST_REJECT, answered);
  const requestHash = booking.request?.hash ?? '';

  const rebooking = usePayment(rebookPayment);
  function searchAnew(trip: Trip) {
    // What was read about the expired trip must not end the new search.
    trips.reset();
    later.drop();
    resetBooking();
    setBooking(trip);
    setBusyText(undefined);
    // After a lost answer the trip is only found now, and may have its driver already.
    if (trip.driver) act(['read driver', 'announce driver'], trip);
    // The answer may be older than what the live feed has told of this trip.
    askAgain();
  }

  return {
    booking,
    driverData,
    busyText,
    driverFound,
    offerOpen,
    setOfferOpen,
    yesWillingToWait: () => void accept({ input: { requestHash, userHash } }),
    findAnotherDriver: () => void reject({ input: { requestHash } }),
    tripRebookFunc: () => void rebooking.pay({ trip: booking, onPaid: searchAnew }),
    rebooking: rebooking.busy,
  };
}
