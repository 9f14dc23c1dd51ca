import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import type { Key } from '@/graphql/mall/tada';
import { openUrl } from '@/platform/links';
import { capitalized } from '@/ZarvikMall/model/format';
import { MALL_COLOR } from '@/ZarvikMall/theme';

interface HistoryEntry {
  id?: Key;
  action?: string;
  formatDate?: string;
  /** "@id" in this text stands for `id`, and "@link" for a link to the address in `hasLink`. */
  content?: string;
  hasLink?: string;
}

interface SubItemProps {
  index: number;
  total: number;
  data: HistoryEntry;
  onSelect: () => void;
}

/** One step of an order's history. */
export function SubItem({ index, total, data, onSelect }: SubItemProps) {
  const [isSeen, setSeen] = useState(false);
  const isLast = index === total - 1;
  function press() {
    setSeen(true);
    onSelect();
  }
  return (
    <Pressable onPress={press} style={[styles.step, !isSeen && styles.shaded, !isLast && styles.divided]}>
      <View style={styles.trail}>
        <View style={[styles.connector, index > 0 && styles.visible]} />
        <View style={[styles.circle, styles.visible]} />
        <View style={[styles.connector, !isLast && styles.visible]} />
      </View>
      <View style={[styles.texts, styles.stepTexts]}>
        <View style={styles.stepHead}>
          <Text style={styles.texts}>{capitalized(data.action)}</Text>
          <Text style={styles.small}>{data.formatDate}</Text>
        </View>
        <HistoryText {...data} />
      </View>
    </Pressable>
  );
}

function HistoryText({ content = '', id, hasLink = '' }: HistoryEntry) {
  const placeholder = ['@id', '@link'].find((marker) => content.includes(marker));
  if (!placeholder) return <Text style={styles.grey}>{content}</Text>;
  const [before, after] = content.split(placeholder);
  return (
    <Text style={styles.grey}>
      {before}
      {placeholder === '@id' ? (
        <Text style={styles.orange}>{id}</Text>
      ) : (
        <Text accessibilityRole="link" onPress={() => openUrl(hasLink)} style={styles.orange}>
          Delivery Link
        </Text>
      )}
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  divided: { borderBottomWidth: 1, borderBottomColor: MALL_COLOR.BORDER },
  texts: { flex: 1, gap: 3 },
  grey: { fontSize: 12, lineHeight: 16, color: MALL_COLOR.DARK },
  orange: { color: MALL_COLOR.ORANGE },
  small: { fontSize: 10, color: MALL_COLOR.DARK },
  step: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  shaded: { backgroundColor: MALL_COLOR.LIGHT },
  trail: { alignItems: 'center' },
  connector: { flex: 1, width: 1 },
  circle: { width: 9, height: 9, borderRadius: 5 },
  visible: { backgroundColor: MALL_COLOR.MEDIUM },
  stepTexts: { paddingVertical: 12 },
  stepHead: { flexDirection: 'row', gap: 8 },
});
