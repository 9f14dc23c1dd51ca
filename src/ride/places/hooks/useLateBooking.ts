import { useIsFocused } from '@react-navigation/native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useTripFeed } from '../../shared/hooks/useTripFeed';
import { followTripUnderWay } from '../../shared/model/ridePayments';

/** A booking that got no answer may have brought a car all the same. As soon as the line tells, its trip is followed. */
export function useLateBooking() {
  const navigation = useAppNavigation();
  const follow = () => followTripUnderWay(navigation, navigation.isFocused);
  useTripFeed({ skip: !useIsFocused(), onTrip: follow, onGap: follow });
}
