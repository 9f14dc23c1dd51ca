import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { MALL_COLOR } from '@/ZarvikMall/theme';

interface AddressLinesProps {
  name: string;
  isDefault: boolean;
  contact?: string | null;
  address: string;
  /** Often the unit, which distinguishes two addresses in the same building. */
  landmark?: string | null;
  isBold?: boolean;
}

export function AddressLines({ name, isDefault, contact, address, landmark, isBold }: AddressLinesProps) {
  return (
    <View style={styles.lines}>
      <View style={styles.header}>
        <Text style={styles.name}>{name}</Text>
        {isDefault && <Text style={styles.tag}>Default</Text>}
      </View>
      <Text style={styles.grey}>{contact}</Text>
      <Text style={isBold ? styles.bold : styles.grey}>{address}</Text>
      {landmark ? <Text style={styles.grey}>{landmark}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 3, padding: 16 },
  header: { flexDirection: 'row', gap: 8 },
  name: { flex: 1, fontSize: 14, fontWeight: '600' },
  tag: { fontSize: 12, color: MALL_COLOR.ORANGE },
  grey: { color: MALL_COLOR.SECONDARY_TEXT },
  bold: { fontWeight: '700' },
});
