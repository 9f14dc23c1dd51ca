import { Platform, StyleSheet, View } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT } from '@/common/theme/standard';
import { hidesAddresses, type ShownDelivery, type ShownStop, STATUS, stopAreaLabel } from '../model/delivery';
import { directionsLink } from '../model/links';
import { Card, ThinDivider } from './Card';
import { ContactButtons, LinkButton } from './ContactButtons';
import { Facts } from './Facts';

interface DeliveryStopCardProps {
  stop: ShownStop;
  /** 0 for the sender, 1 for the recipient. */
  index: 0 | 1;
  status?: number;
  delivery: ShownDelivery;
}

export function DeliveryStopCard({ stop, index, status = 0, delivery }: DeliveryStopCardProps) {
  const role = index === 0 ? 'Sender' : 'Recipient';
  const isHidden = hidesAddresses(delivery, APP_FLAVOR);
  const showsContact = APP_FLAVOR === 'C' || status !== STATUS.placed;

  return (
    <Card icon={index === 0 ? 'map-pin' : 'map-marker-alt'} title={[role, 'Details']}>
      <ThinDivider />
      <View style={styles.row}>
        <Text style={styles.address}>{isHidden ? stopAreaLabel(stop) : stop.formattedAddress}</Text>
        {showsContact && (
          <LinkButton icon="directions" label={`Directions to ${role}`} url={directionsLink(stop, Platform.OS)} />
        )}
      </View>
      <View style={styles.row}>
        <View style={styles.person}>
          <Text style={styles.name}>{stop.name}</Text>
          {showsContact && <Text style={styles.mobile}>{stop.mobile}</Text>}
        </View>
        {showsContact && <ContactButtons name={role} number={stop.mobile} />}
      </View>
      {stop.landmark && !isHidden ? (
        <Facts rows={[[{ icon: 'landmark', label: 'Landmark', value: stop.landmark }]]} />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  address: { flex: 1, lineHeight: 18 },
  person: { flex: 1, gap: 2 },
  name: { fontFamily: FONT.BOLD, fontSize: 14 },
  mobile: { color: COLOR.DARK },
});
