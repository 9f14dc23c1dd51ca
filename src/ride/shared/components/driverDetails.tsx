import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import type { DriverProfile } from '@/graphql/main/rideDrivers';
import type { Trip } from '@/graphql/ride/trips';
import { vehicleLine } from '../model/tripTexts';
import { COLOR, FONT_SIZE, Icon, Row, TEXT } from './kit';

export interface DriverProps {
  booking: Trip;
  driverData?: DriverProfile;
}

export function DriverPicture({ driverData, size }: Pick<DriverProps, 'driverData'> & { size: number }) {
  const uri = driverData?.user.person.avatarThumbnail;
  return (
    <Image
      source={uri ? { uri } : require('@/assets/images/user-icon.png')}
      style={[styles.picture, { width: size, height: size, borderRadius: size / 2 }]}
      aria-hidden
    />
  );
}

export function DriverName({ booking, centered }: DriverProps & { centered?: boolean }) {
  return <Text style={[TEXT.heading, styles.name, centered && TEXT.centered]}>{booking.driver?.name}</Text>;
}

export function DriverRating({ driverData }: Pick<DriverProps, 'driverData'>) {
  return (
    <Row style={styles.rating}>
      <Text>{driverData?.overallAverageRating || 'N/A'}</Text>
      <Icon name="star" size={13} color={COLOR.YELLOW} />
      {driverData?.user.person.covidVaccinationStatus?.description ? (
        <Image source={require('@/ride/assets/vaccinated.png')} style={styles.badge} accessibilityLabel="Vaccinated" />
      ) : null}
    </Row>
  );
}

/** The driver's picture, name, vehicle and rating. */
export function DriverInfo({ booking, driverData }: DriverProps) {
  return (
    <Row style={styles.driver}>
      <DriverPicture driverData={driverData} size={50} />
      <View style={styles.texts}>
        <DriverName booking={booking} />
        {booking.driver && <Text style={styles.vehicle}>{vehicleLine(booking.driver.vehicle)}</Text>}
        <DriverRating driverData={driverData} />
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  picture: { borderWidth: 2, borderColor: COLOR.ORANGE },
  name: { textTransform: 'capitalize' },
  vehicle: { fontSize: FONT_SIZE.M, color: COLOR.ALMOST_BLACK },
  rating: { gap: 4 },
  badge: { width: 16, height: 16, marginLeft: 4 },
  driver: { gap: 12 },
});
