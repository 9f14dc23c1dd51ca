import { useEffect, useEffectEvent, useState } from 'react';
import { Alert } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { usePayment } from '@/common/payment/usePayment';
import { ZARVIK_GO_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_TRIPS_CONSUMER, type Trip } from '@/graphql/ride/trips';
import { useRequest } from '@/graphql/useRequest';
import { useTripFeed } from '../../shared/hooks/useTripFeed';
import { setBooking } from '../../shared/model/bookingState';
import { onErrorAppSync } from '../../shared/model/rideErrors';
import { liveFeePayment } from '../../shared/model/ridePayments';
import { openAlone } from '../../shared/model/rideStack';
import { type RideStep, rideEventSteps } from '../model/tripRules';
import { useBooking, useDriverProfile } from './useBooking';
import { useCancellation } from './useCancellation';

/** What the passenger is told or asked; a later one takes the place of an earlier. */
type RideNews =
  | 'driver arrived'
  | 'completed'
  | 'driver cancelled'
  | 'no-show'
  | 'choose how to pay'
  | 'payment failed'
  | 'cancelled'
  | 'fee paid';

/** Follows a trip from its acceptance to its end, which may be a cancellation with a fee. */
export function useRide() {
  const navigation = useAppNavigation();
  const booking = useBooking();
  const { driverData, readDriver } = useDriverProfile(booking);
  const readOwnDriver = useEffectEvent(() => readDriver(booking));
  useEffect(() => void readOwnDriver(), []);

  const [news, setNews] = useState<RideNews>();
  /** The trip as it was cancelled. The card under the dialogs goes on showing the booking. */
  const [cancelled, setCancelled] = useState<Trip>();

  const cancelling = useCancellation(booking.id, (trip, chargeAmount) => {
    if (chargeAmount > 0) setCancelled(trip);
    setNews(chargeAmount > 0 ? 'choose how to pay' : 'cancelled');
  });

  const [readTrips] = useRequest(GET_TRIPS_CONSUMER, {
    client,
    newestOnly: true,
    onCompleted({ getTripsConsumer: [first] }) {
      if (first) setBooking(first);
      // An end that was heard of is seen through: its dialog, its payment or the rating leads on.
      else if (!cancelled && news !== 'cancelled' && news !== 'completed')
        openAlone(navigation, { name: 'ZarvikGoBookingStart' });
    },
    onError: onErrorAppSync,
  });
  useTripFeed({
    onTrip: (trip) => {
      for (const step of rideEventSteps(trip, booking.id)) act(step, trip);
    },
    onGap: () => readTrips({ input: { tag: 'ONGOING' } }),
  });

  function act(step: RideStep, trip: Trip) {
    if (step === 'greet') return Alert.alert('', 'Magandang araw ka-zarvik! Stay safe!');
    if (step === 'store') return setBooking(trip);
    if (trip.status === 'CANCELLED') setCancelled(trip);
    if (step !== 'driver arrived') cancelling.setAsking(undefined);
    setNews(step);
  }

  const { pay, busy } = usePayment(liveFeePayment);
  const cancellationState = cancelled?.cancellation;
  const askHowToPay = () => setNews(cancellationState?.initiatedBy === 'DRIVER' ? 'no-show' : 'choose how to pay');

  function payFeeViaZarwa() {
    setNews(undefined);
    if (!cancelled) return;
    pay({
      trip: cancelled,
      onPaid: () => setNews('fee paid'),
      // Without the question, nothing would be left but the card of a driver who isn't coming.
      onNotStarted: askHowToPay,
      onFailed: () => setNews('payment failed'),
    });
  }

  return {
    booking,
    driverData,
    news,
    setNews,
    cancellationState,
    cancelling,
    askHowToPay,
    payFeeViaZarwa,
    paying: busy,
  };
}

export type Ride = ReturnType<typeof useRide>;
