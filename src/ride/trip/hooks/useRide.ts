import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Alert } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { usePayment } from '@/common/payment/usePayment';
import type { Trip } from '@/graphql/ride/trips';
import { useRefocus } from '@/utils/useRefocus';
import { useTripFeed } from '../../shared/hooks/useTripFeed';
import { setBooking } from '../../shared/model/bookingState';
import { liveFeePayment } from '../../shared/model/ridePayments';
import { liveScreenOf, openAlone } from '../../shared/model/rideStack';
import { type RideStep, rideEventSteps } from '../model/tripRules';
import { useBooking, useDriverProfile } from './useBooking';
import { useCancellation } from './useCancellation';
import { useTripReading } from './useReading';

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
  const isInFront = useIsFocused();
  const booking = useBooking();
  const { driverData, readDriver } = useDriverProfile(booking);
  const readOwnDriver = useEffectEvent(() => readDriver(booking));
  useEffect(() => void readOwnDriver(), []);

  const [news, setNews] = useState<RideNews>();
  /** The trip as it ended. The card under the dialogs goes on showing the booking. */
  const [ended, setEnded] = useState<Trip>();
  /** What is asked as long as a fee is neither paid nor put off. */
  const [question, setQuestion] = useState<RideNews>();
  const hasEnded = ended !== undefined;

  const cancelling = useCancellation(booking.id, { onCancelled: endByPassenger, onUnanswered: () => readAgain() });
  function endByPassenger(trip: Trip, chargeAmount: number) {
    setEnded(trip);
    cancelling.stopAsking();
    tell(chargeAmount > 0 ? 'choose how to pay' : 'cancelled');
  }

  function tell(latest: RideNews) {
    if (latest === 'no-show' || latest === 'choose how to pay') setQuestion(latest);
    setNews(latest);
  }

  const [readAgain] = useTripReading(booking, hasEnded, (trip) => {
    // An end that was heard of is seen through: its dialog, its payment or the rating leads on.
    if (hasEnded || cancelling.cancelling) return;
    if (!trip) return openAlone(navigation, { name: 'ZarvikGoBookingStart' });
    const isUnderWay = liveScreenOf(trip) !== undefined;
    if (isUnderWay) setBooking(trip);
    if (!isUnderWay || trip.status !== booking.status) hear(trip);
  });
  useTripFeed({ skip: hasEnded, onTrip: hear, onGap: readAgain });
  // The feed may have died while the phone slept, which shows only after a while.
  useRefocus(readAgain);

  function hear(trip: Trip) {
    for (const step of rideEventSteps(trip, booking.id)) act(step, trip);
  }

  function act(step: RideStep, trip: Trip) {
    if (step === 'greet') return Alert.alert('', 'Magandang araw ka-zarvik! Stay safe!');
    if (step === 'store') return setBooking(trip);
    if (step === 'own cancellation') {
      // As long as its answer may come, that one leads on.
      if (!cancelling.cancelling) endByPassenger(trip, trip.cancellation?.charge?.amount ?? 0);
      return;
    }
    if (step !== 'driver arrived') {
      setEnded(trip);
      cancelling.stopAsking();
    }
    tell(step);
  }

  const { pay, busy } = usePayment(liveFeePayment);
  /** Without the question, nothing would be left but the card of a driver who isn't coming. */
  const askHowToPay = () => setNews(undefined);

  function payFeeViaZarwa() {
    setNews(undefined);
    if (ended) pay({ trip: ended, onPaid: () => setNews('fee paid'), onFailed: () => setNews('payment failed') });
  }

  return {
    booking,
    driverData,
    // It stays also while the fee is being paid: coming back, it would cover the message of why it isn't.
    news: news ?? (isInFront ? question : undefined),
    setNews,
    hasEnded,
    cancellationState: ended?.cancellation,
    cancelling,
    askHowToPay,
    payFeeViaZarwa,
    paying: busy,
  };
}

export type Ride = ReturnType<typeof useRide>;
