import { ScrollView, StyleSheet, View } from 'react-native';
import { Divider } from '@/common/kit/Divider';
import { useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { ZARVIK_GO_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_TRIP } from '@/graphql/ride/trips';
import { useQuery } from '@/graphql/useRequest';
import { LAYOUT } from '@/ride/shared/components/kit';
import { onErrorAppSync } from '@/ride/shared/model/rideErrors';
import { AdsPlacementOptions } from '@/utils/ads';
import { BookingID } from '../components/ActivitiesCard';
import {
  BookingAddress,
  BookingCancelledNote,
  BookingDriverDetails,
  BookingInfo,
  BookingMap,
  BookingNote,
  BookingStatus,
  BookingTotal,
} from '../components/detailSections';

/** The details of a trip. They aren't updated while this page is open. */
export function SelectedBookingDetails() {
  const { booking: passedBooking, bookingId = '', driverData } = useParams<'SelectedBookingDetails'>();
  useClassicHeader('Booking Details');
  const { data, loading, error, refetch } = useQuery(GET_TRIP, {
    client: ZARVIK_GO_GRAPHQL_CLIENT,
    variables: { input: { id: bookingId } },
    skip: passedBooking !== undefined,
    onError: onErrorAppSync,
  });
  const booking = passedBooking ?? data?.getTrip;

  if (!booking) {
    return (
      <View style={LAYOUT.screen}>
        {error && <SomethingWentWrong onRefetch={refetch} />}
        <AlertOverlay visible={loading} />
      </View>
    );
  }
  return (
    <ScrollView style={LAYOUT.screen} contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
      <BookingID booking={booking} />
      {booking.tag === 'ONGOING' && booking.driver && (
        <>
          <BookingDriverDetails booking={booking} driverData={driverData} />
          <Divider size={8} />
        </>
      )}
      <BookingInfo booking={booking} />
      {booking.notes ? <BookingNote booking={booking} /> : null}
      {booking.tag === 'COMPLETED' && <BookingMap booking={booking} />}
      <BookingAddress booking={booking} />
      <BookingTotal booking={booking} />
      <Divider size={8} />
      <BookingStatus booking={booking} />
      <GoogleAdsLargeBanner adsPlacement={AdsPlacementOptions.GO_DETAILS} />
      {booking.tag === 'CANCELLED' && <BookingCancelledNote booking={booking} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { gap: 14, paddingBottom: 16 } });
