import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/common/kit/Button';
import { COLOR, SIZE } from '@/common/theme/standard';

interface AddressButtonsProps {
  onSave: () => void;
  /** Without it, there is no "Delete" button: for a new address, and for one that the form has loaded by its id. */
  onAddressDelete?: () => void;
}

export function AddressButtons({ onSave, onAddressDelete }: AddressButtonsProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: 12 + bottom }]}>
      {onAddressDelete && (
        <Button label="Delete" kind="outline" delay={4000} onPress={onAddressDelete} touchableStyle={styles.button} />
      )}
      <Button label="Save" delay={4000} onPress={onSave} touchableStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: SIZE.MARGIN,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.MEDIUM,
  },
  button: { flex: 1 },
});
