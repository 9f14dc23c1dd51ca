import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import type { MallDeliveryLogEntry } from '../model/status';

export function RenderDeliveryLog({
  title = 'Delivery Log',
  entries,
}: {
  title?: string;
  entries: MallDeliveryLogEntry[];
}) {
  return (
    <View style={styles.log}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {entries.map((entry, index) => (
        <RenderRow key={entry.key} item={entry} index={index} rows={entries.length} />
      ))}
    </View>
  );
}

function RenderRow({ item: { key, date }, index, rows }: { item: MallDeliveryLogEntry; index: number; rows: number }) {
  const isLast = index === rows - 1;
  return (
    <View style={styles.row}>
      <View style={styles.trail}>
        <RenderDot number={3} color={index === 0 ? 'transparent' : MALL_COLOR.MEDIUM} />
        <View style={[styles.circle, Boolean(date) && styles.reachedCircle]} />
        <RenderDot number={3} color={isLast ? 'transparent' : MALL_COLOR.MEDIUM} />
      </View>
      <Text style={[styles.step, Boolean(date) && styles.reached]}>{key}</Text>
      <Text style={styles.date}>{date}</Text>
    </View>
  );
}

export function RenderDot({ number, color }: { number: number; color: string }) {
  return (
    <View style={styles.trail}>
      {Array.from({ length: number }, (_, index) => (
        <View key={index} style={[styles.dot, { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  log: { gap: 1, padding: 16 },
  title: { marginBottom: 6, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 4 },
  trail: { alignItems: 'center', gap: 1 },
  dot: { width: 2, height: 2 },
  circle: { width: 9, height: 9, marginVertical: 2, borderRadius: 5, backgroundColor: MALL_COLOR.MEDIUM },
  reachedCircle: { backgroundColor: MALL_COLOR.ORANGE },
  step: { flex: 1, color: MALL_COLOR.GRAY },
  reached: { fontWeight: '700', color: MALL_COLOR.ORANGE },
  date: { fontSize: 11, color: MALL_COLOR.DARK },
});
