import { type DimensionValue, ImageBackground, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/common/kit/Text';
import { FONT } from '@/common/theme/standard';
import { MALL_COLOR } from '../theme';

/** Shown in the top right corner of its parent. */
export function DiscountBadge({ rate }: { rate?: string | null }) {
  return rate ? <Text style={[styles.text, styles.discount]}>{rate}</Text> : null;
}

interface PromotionBannerProps {
  label?: string | null;
  content?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** A ribbon across the lower part of a product's picture. */
export function PromotionBanner({ label, content, style }: PromotionBannerProps) {
  return (
    <View style={[styles.ribbon, style]}>
      <View style={styles.strip}>
        <Text numberOfLines={1} style={[styles.text, styles.capitals]}>
          {content}
        </Text>
      </View>
      <ImageBackground source={require('../assets/images/promotion-badge.png')} style={styles.seal}>
        <Text numberOfLines={3} style={[styles.text, styles.capitals, styles.sealText]}>
          {label}
        </Text>
      </ImageBackground>
    </View>
  );
}

export const hasResellerRate = (rate?: string | null) => Boolean(rate) && rate !== 'Reseller - 0%';

export function RefComDiscountRate({ value, w = '50%' }: { value?: string | null; w?: DimensionValue }) {
  if (!hasResellerRate(value)) return null;
  return (
    <View style={[styles.tag, { width: w }]}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: FONT.BOLD, fontSize: 9, color: MALL_COLOR.WHITE, textAlign: 'center' },
  capitals: { textTransform: 'uppercase' },
  discount: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 7,
    paddingVertical: 3,
    fontSize: 10,
    borderBottomLeftRadius: 10,
    overflow: 'hidden',
    backgroundColor: MALL_COLOR.ORANGE,
  },
  ribbon: { position: 'absolute', left: 0, right: 0, height: 60, justifyContent: 'flex-end', pointerEvents: 'none' },
  strip: {
    height: 18,
    marginLeft: 30,
    marginBottom: 8,
    paddingLeft: 26,
    justifyContent: 'center',
    backgroundColor: MALL_COLOR.PROMOTION,
  },
  seal: { position: 'absolute', width: 60, height: 60, justifyContent: 'center' },
  sealText: { marginHorizontal: 11, fontSize: 7.5 },
  tag: {
    minWidth: 76,
    height: 16,
    marginTop: 5,
    marginLeft: 3,
    justifyContent: 'center',
    backgroundColor: MALL_COLOR.PROMOTION,
    boxShadow: `-3px 2px 0 ${MALL_COLOR.YELLOW}`,
  },
});
