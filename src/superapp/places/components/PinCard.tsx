import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { REQUIRED } from '@/common/errors/fieldErrors';
import { Button } from '@/common/kit/Button';
import { Shimmer } from '@/common/kit/Shimmer';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT_SIZE, SIZE } from '@/common/theme/standard';
import type { PlaceResult } from '@/graphql/maps/places';
import { localityLine } from '../model/localityLine';
import { AddressSearchInput } from './AddressSearchInput';

interface PinCardProps {
  place: PlaceResult | undefined;
  address: string;
  onAddress: (address: string) => void;
  /** Whether the user has confirmed an empty address. */
  isAddressMissing: boolean;
  /** Whether the place under the pin is loading. */
  isLookingUp: boolean;
  buttonLabel: string;
  onConfirm: () => void;
}

/** The card below the map, with the address of the place under the pin. */
export function PinCard({
  place,
  address,
  onAddress,
  isAddressMissing,
  isLookingUp,
  buttonLabel,
  onConfirm,
}: PinCardProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.card, { paddingBottom: SIZE.MARGIN + bottom }]}>
      <Row
        icon={require('@/assets/images/location/MapIcon.png')}
        style={[styles.field, isAddressMissing && styles.fieldMissing]}
      >
        {isLookingUp ? (
          <Shimmer width="80%" />
        ) : (
          <AddressSearchInput addressText={address} setAddressText={onAddress} />
        )}
      </Row>
      {isAddressMissing && <Text style={styles.error}>{REQUIRED}</Text>}
      <Row icon={require('@/assets/images/location/DestinationIcon.png')} style={styles.locality}>
        {isLookingUp ? (
          <Shimmer width="60%" />
        ) : (
          <Text numberOfLines={1} style={[styles.localityText, !place && styles.placeholder]}>
            {place ? localityLine(place.place.addressBreakdown) : 'Region, Province, City'}
          </Text>
        )}
      </Row>
      {/* The first press may only look up the address, so the user has to press again soon. */}
      <Button label={buttonLabel} onPress={onConfirm} disabled={isLookingUp} delay={1000} />
    </View>
  );
}

interface RowProps {
  icon: ImageSourcePropType;
  style: object;
  children: ReactNode;
}

function Row({ icon, style, children }: RowProps) {
  return (
    <View style={[styles.row, style]}>
      <Image source={icon} style={styles.icon} resizeMode="contain" aria-hidden />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: SIZE.MARGIN,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 -2px 8px rgba(0,0,0,0.12)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  field: { height: 46, borderWidth: 1, borderColor: COLOR.MEDIUM, borderRadius: 10 },
  fieldMissing: { borderColor: COLOR.RED },
  error: { color: COLOR.RED, fontSize: FONT_SIZE.M, marginTop: 4 },
  locality: { height: 44, marginBottom: 4 },
  localityText: { flex: 1 },
  placeholder: { color: COLOR.DARK },
  icon: { width: 20, height: 20 },
});
