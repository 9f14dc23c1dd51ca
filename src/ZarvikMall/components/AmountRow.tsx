import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import type { Amount } from '@/graphql/mall/tada';
import { FormatToText } from '../model/format';
import { MALL_COLOR } from '../theme';

type Look = 'plain' | 'total' | 'discount' | 'detail';

interface AmountRowProps {
  label: string;
  amount?: Amount | null;
  /** A discount and its details are shown with a minus. */
  look?: Look;
  /** Right after the label. */
  mark?: ReactNode;
}

export function AmountRow({ label, amount, look = 'plain', mark }: AmountRowProps) {
  const sign = look === 'discount' || look === 'detail' ? '- ' : '';
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.label, LOOKS[look].label]}>
        {label}
      </Text>
      {mark}
      <Text style={[styles.amount, LOOKS[look].amount]}>{sign + FormatToText.currency(amount)}</Text>
    </View>
  );
}

const LOOKS: Record<Look, Partial<Record<'label' | 'amount', StyleProp<TextStyle>>>> = {
  plain: {},
  total: { label: { fontWeight: '600' }, amount: { fontSize: 15, fontWeight: '700', color: MALL_COLOR.ORANGE } },
  discount: { amount: { color: MALL_COLOR.PROMOTION } },
  detail: { label: { paddingLeft: 12, color: MALL_COLOR.DARK }, amount: { color: MALL_COLOR.DARK } },
};

const styles = StyleSheet.create({
  row: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1 },
  amount: { marginLeft: 'auto' },
});
