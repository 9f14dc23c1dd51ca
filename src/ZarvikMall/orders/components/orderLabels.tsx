import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { MallImages } from '@/ZarvikMall/images';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import type { StatusDisplay } from '../model/status';

// Labels that are shown both on an order's card and in its details.

export function OrderId({ reference }: { reference: string }) {
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.id}>
      Order ID <Text style={styles.reference}>{reference}</Text>
    </Text>
  );
}

export function StatusLabel({ icon, label }: StatusDisplay) {
  return (
    <View style={styles.row}>
      <Image source={MallImages[icon]} resizeMode="contain" style={styles.icon} aria-hidden />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

export function WaitingForPayment() {
  return (
    <View style={styles.row}>
      <Image source={MallImages.waitingPaymentLogo} style={styles.smallIcon} aria-hidden />
      <Text style={[styles.label, styles.orange]}>Waiting for payment</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  id: { flexShrink: 1 },
  reference: { fontWeight: '600', color: MALL_COLOR.YELLOW },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 20, height: 20 },
  smallIcon: { width: 12, height: 12 },
  label: { fontSize: 12 },
  orange: { color: MALL_COLOR.ORANGE },
});
