import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT } from '@/common/theme/standard';
import type { AddressKind } from '../model/addressRules';

const ICONS: Record<AddressKind, number> = {
  Home: require('@/assets/icons/SavedAddress/home.png'),
  Office: require('@/assets/icons/SavedAddress/office.png'),
  Custom: require('@/assets/icons/SavedAddress/custom.png'),
};

interface AddressChipProps {
  kinds: AddressKind[];
  selected: AddressKind | undefined;
  selectAddressLabel: (kind: AddressKind) => void;
}

/** Buttons to choose the kind of an address. */
export function AddressChip({ kinds, selected, selectAddressLabel }: AddressChipProps) {
  if (kinds.length === 0) return null;
  return (
    <View style={styles.row} accessibilityRole="radiogroup">
      {kinds.map((kind) => (
        <ThrottledOpacity
          key={kind}
          accessibilityRole="radio"
          aria-checked={kind === selected}
          onPress={() => selectAddressLabel(kind)}
          style={[styles.chip, kind === selected && styles.selected]}
        >
          <Image source={ICONS[kind]} style={styles.icon} resizeMode="contain" aria-hidden />
          <Text style={styles.label}>{kind}</Text>
        </ThrottledOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  chip: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR.MEDIUM,
    borderRadius: 22,
  },
  selected: { borderColor: COLOR.ORANGE, backgroundColor: '#FFF6EE' },
  icon: { width: 18, height: 18 },
  label: { fontFamily: FONT.SEMI_BOLD },
});
