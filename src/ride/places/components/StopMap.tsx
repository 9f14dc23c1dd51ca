import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/common/kit/Shimmer';
import { Text } from '@/common/kit/Text';
import { PinMap } from '@/common/places/PinMap';
import type { PinnedMap } from '@/common/places/usePinMap';
import { BottomBar, COLOR, FloatingBack, LAYOUT, PINS, Pin, Row } from '@/ride/shared/components/kit';
import type { Stop } from '@/ride/shared/model/bookingState';

interface StopMapProps {
  stop: Stop;
  pin: PinnedMap;
  /** The content of the card that overlaps the bottom of the map. */
  children: ReactNode;
}

/** The page where the user confirms a stop or moves it on the map. */
export function StopMap({ stop, pin, children }: StopMapProps) {
  return (
    <View style={styles.page}>
      <View style={styles.map}>
        <PinMap pin={pin} picture={PINS[stop]} size={44} delay={2000} />
      </View>
      <BottomBar style={LAYOUT.card}>{children}</BottomBar>
      <FloatingBack />
    </View>
  );
}

export function StopRow({
  stop,
  address,
  updating,
  children,
}: {
  stop: Stop;
  address?: string;
  updating: boolean;
  children?: ReactNode;
}) {
  return (
    <Row style={styles.row}>
      <Pin stop={stop} size={20} />
      <View style={LAYOUT.fill}>{updating ? <Shimmer /> : <Text numberOfLines={2}>{address}</Text>}</View>
      {children}
    </Row>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.LIGHT },
  // The map continues below the round corners of the card.
  map: { flex: 1, marginBottom: -16 },
  row: { minHeight: 44 },
});
