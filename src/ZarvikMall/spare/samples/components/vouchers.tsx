import type { ReactNode } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { FONT } from '@/common/theme/standard';
import { Separator } from '@/ZarvikMall/components';
import { SectionHeading } from '@/ZarvikMall/components/SectionHeading';
import { MallImages } from '@/ZarvikMall/images';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { FREE_SHIPPING, type MallSampleVoucher } from '../model/sampleData';

interface VoucherRowProps extends Omit<MallSampleVoucher, 'status'> {
  size?: number;
  isExpired?: boolean;
  /** Shown at the right end. */
  children?: ReactNode;
}

export function VoucherRow({ type, label, description, size = 50, isExpired, children }: VoucherRowProps) {
  return (
    <View style={styles.row}>
      <View style={[styles.square, { width: size, height: size }, isExpired && styles.expired]}>
        <Text style={styles.type}>{type}</Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={isExpired && styles.faint}>
          {label}
        </Text>
        <Text style={[styles.small, styles.faint]}>{description}</Text>
      </View>
      {children}
    </View>
  );
}

export function Voucher({ status }: { status?: string }) {
  const isActive = status === 'active';
  return (
    <View>
      <VoucherRow
        {...FREE_SHIPPING}
        description={isActive ? 'Valid Until: 5-24-2021' : 'Expired'}
        size={60}
        isExpired={!isActive}
      >
        {isActive && <Text style={styles.note}>Expiring: 24 hours left</Text>}
      </VoucherRow>
      <Separator />
    </View>
  );
}

const OFFERED_VOUCHERS = [FREE_SHIPPING, { ...FREE_SHIPPING, type: '10% off', label: 'Payday Voucher' }, FREE_SHIPPING];

/** A section for the landing. */
export function Vouchers() {
  const navigation = useAppNavigation();
  return (
    <View>
      <ImageBackground source={MallImages.voucherbg}>
        <SectionHeading title="Vouchers" isLight onPress={() => navigation.navigate('ZarvikMallVouchersClaim')} />
      </ImageBackground>
      {OFFERED_VOUCHERS.map((voucher, index) => (
        <VoucherRow key={index} {...voucher} />
      ))}
      <Separator size={8} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15, paddingVertical: 12 },
  square: { justifyContent: 'center', borderRadius: 6, backgroundColor: MALL_COLOR.VOUCHER },
  expired: { backgroundColor: MALL_COLOR.MEDIUM },
  type: {
    fontFamily: FONT.BOLD,
    fontSize: 9,
    color: MALL_COLOR.WHITE,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  texts: { flex: 1, gap: 3 },
  small: { fontSize: 11 },
  faint: { color: MALL_COLOR.GRAY },
  note: { maxWidth: 70, fontSize: 9, color: MALL_COLOR.ORANGE, textAlign: 'right' },
});
