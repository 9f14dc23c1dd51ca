import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Shimmer } from '@/common/kit/Shimmer';
import { Text } from '@/common/kit/Text';
import { PinMap } from '@/common/places/PinMap';
import { MAP_DELTA } from '@/common/theme/standard';
import type { Coordinates } from '@/platform/map';
import { BottomBar, COLOR, FloatingBack, LAYOUT, PINS, Pin, Row } from '../../shared/components/kit';
import type { Stop } from '../../shared/model/bookingState';
import type { PinnedStop } from '../hooks/usePinnedStop';

interface StopMapProps {
  stop: Stop;
  /** Where the map opens; without it there is no map. */
  centre?: Coordinates;
  pinned: PinnedStop;
  /** The card over the map's lower edge. */
  children: ReactNode;
}

/** The page on which a stop is checked or moved. */
export function StopMap({ stop, centre, pinned, children }: StopMapProps) {
  return (
    <KeyboardScroll scrolls={false} style={styles.page}>
      <View style={styles.map}>
        {centre && (
          <PinMap
            region={{ ...centre, ...MAP_DELTA.LOW }}
            pin={PINS[stop]}
            pinSize={44}
            delay={2000}
            update={pinned.update}
            onRest={pinned.onRest}
            onUpdate={pinned.onUpdate}
          />
        )}
      </View>
      <BottomBar style={LAYOUT.card}>{children}</BottomBar>
      <FloatingBack />
    </KeyboardScroll>
  );
}

export function StopLine({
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
    <Row style={styles.line}>
      <Pin stop={stop} size={20} />
      <View style={LAYOUT.fill}>{updating ? <Shimmer /> : <Text numberOfLines={2}>{address}</Text>}</View>
      {children}
    </Row>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.LIGHT },
  // Reaches under the round corners of the card.
  map: { flex: 1, marginBottom: -16 },
  line: { minHeight: 44 },
});
