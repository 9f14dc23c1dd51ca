import { Pressable, StyleSheet } from 'react-native';
import { CodeBoxes } from '@/common/kit/CodeBoxes';
import type { PinProps } from '@/common/presets/wallet/pinEntry';

interface NumberBoxesProps extends PinProps {
  /** Shows the digits themselves in place of bullets. */
  showPin?: boolean;
  error?: boolean;
  onNumPress?: () => void;
}

export function NumberBoxes({ pinCode, numberOfBox = 6, showPin = false, error, onNumPress }: NumberBoxesProps) {
  return (
    <Pressable onPress={onNumPress} style={styles.row}>
      <CodeBoxes code={pinCode} length={numberOfBox} hidden={!showPin} error={error} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ row: { width: '100%' } });
