import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import type { Amount } from '@/graphql/mall/tada';
import { FormatToText } from '../model/format';
import { MALL_COLOR } from '../theme';

type Variant = 'plain' | 'total' | 'discount' | 'detail';

interface AmountRowProps {
  label: string;
  amount?: Amount | null;
  /** "discount" and its "detail" rows show the amount with a minus. */
  variant?: Variant;
  /** Shown right after the label. */
  accessory?: ReactNode;
}

export function AmountRow({ label, amount, variant = 'plain', accessory }: AmountRowProps) {
  const sign = variant === 'discount' || variant === 'detail' ? '- ' : '';
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.label, VARIANTS[variant].label]}>
        {label}
      </Text>
      {accessory}
      <Text style={[styles.amount, VARIANTS[variant].amount]}>{sign + FormatToText.currency(amount)}</Text>
    </View>
  );
}

const VARIANTS: Record<Variant, Partial<Record<'label' | 'amount', StyleProp<TextStyle>>>> = {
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
