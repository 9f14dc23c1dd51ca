import { ImageBackground, ScrollView, StyleSheet } from 'react-native';
import { FoodImages } from '../images';
import { isAutomatic } from '../model/vouchers';
import { FOOD_COLOR } from '../theme';
import { FoodText, ONE_LINE } from './FoodText';
import { Icon, Row } from './primitives';

interface ChipVoucher {
  id: string;
  vname: string;
  type?: string;
}

interface VoucherChipProps {
  voucher: ChipVoucher;
  color?: string;
  onCloseItem?: (id: string) => void;
}

/** Only vouchers that the user has entered can be removed. Those on a dish's page have no `type`. */
export function VoucherChip({ voucher, color = FOOD_COLOR.orange, onCloseItem }: VoucherChipProps) {
  return (
    <Row gap={6} style={[styles.chip, { backgroundColor: color }]}>
      <FoodText fontSize={12} color={FOOD_COLOR.white} textProps={ONE_LINE} style={styles.name}>
        {voucher.vname}
      </FoodText>
      {voucher.type && !isAutomatic(voucher) ? (
        <Icon
          name="close"
          color={FOOD_COLOR.white}
          onPress={() => onCloseItem?.(voucher.id)}
          accessibilityLabel={`Remove ${voucher.vname}`}
        />
      ) : null}
    </Row>
  );
}

export function ResellerBadge({ text }: { text: string }) {
  return (
    <ImageBackground source={FoodImages.reseller_badge} resizeMode="stretch" style={styles.badge}>
      <FoodText fontSize={11} color={FOOD_COLOR.white}>
        {text}
      </FoodText>
    </ImageBackground>
  );
}

interface VoucherChipListProps extends Pick<VoucherChipProps, 'onCloseItem'> {
  data?: readonly ChipVoucher[];
  discountRate?: string | number;
  isReseller?: boolean;
}

export function VoucherChipList({ data = [], discountRate = 0, isReseller, onCloseItem }: VoucherChipListProps) {
  if (!isReseller && data.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {isReseller && <ResellerBadge text={`Reseller ${discountRate}`} />}
      {data.map((voucher) => (
        <VoucherChip key={voucher.id} voucher={voucher} onCloseItem={onCloseItem} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8, alignItems: 'center' },
  chip: { flexShrink: 1, height: 28, paddingHorizontal: 10, borderRadius: 6 },
  name: { flexShrink: 1 },
  badge: { height: 24, paddingHorizontal: 14, justifyContent: 'center' },
});
