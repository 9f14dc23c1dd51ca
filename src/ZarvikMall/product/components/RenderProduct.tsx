import { Pressable, StyleSheet, View } from 'react-native';
import { useThrottle } from '@/common/hooks/useThrottle';
import { Text } from '@/common/kit/Text';
import { FONT } from '@/common/theme/standard';
import { GET_SHARE_PRODUCT, type MallProductDetail, type MallVariation } from '@/graphql/mall/products';
import { useRequest } from '@/graphql/useRequest';
import { shareLink } from '@/platform/share';
import { FormerPrice, MallPicture, Price, Separator } from '@/ZarvikMall/components';
import { DiscountBadge, RefComDiscountRate } from '@/ZarvikMall/components/badges';
import { MallIconSet } from '@/ZarvikMall/components/icons';
import { logFailure, MALL_REQUEST_OPTIONS, showFailure } from '@/ZarvikMall/model/requests';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { sortedVariations } from '../model/choice';

const MAX_THUMBNAILS = 5;

export function RenderProduct({ product, onOpenSheet }: { product: MallProductDetail; onOpenSheet: () => void }) {
  const { itemname, price, discountRate } = product;
  const [fetchShareLink] = useRequest(GET_SHARE_PRODUCT, {
    ...MALL_REQUEST_OPTIONS,
    onCompleted: ({ getShareProduct: link }) => link && shareLink(link, itemname).catch(logFailure),
    onError: showFailure,
  });
  const share = useThrottle(() => fetchShareLink({ input: { productId: product.Id } }), 1000);

  return (
    <View>
      <View style={styles.block}>
        <Text
          numberOfLines={2}
          accessibilityRole="header"
          style={[styles.name, Boolean(discountRate) && styles.besideBadge]}
        >
          {itemname.trim()}
        </Text>
        <DiscountBadge rate={discountRate} />
        <View style={styles.priceRow}>
          <View style={styles.prices}>
            {price ? <Price amount={price} style={styles.price} /> : null}
            <FormerPrice product={product} size={14} />
            <RefComDiscountRate value={product.refComDiscountRate} w="30%" />
          </View>
          <MallIconSet.FeIcon
            name="share"
            size={20}
            color={MALL_COLOR.GRAY}
            onPress={share}
            accessibilityLabel="Share"
          />
        </View>
      </View>
      <Separator size={8} />
      <RenderVariations variations={sortedVariations(product)} onOpenSheet={onOpenSheet} />
    </View>
  );
}

function RenderVariations({ variations, onOpenSheet }: { variations: MallVariation[]; onOpenSheet: () => void }) {
  if (variations.length === 0) return null;
  const nextVariation = variations[MAX_THUMBNAILS];
  return (
    <View>
      <Pressable onPress={onOpenSheet} accessibilityRole="button" style={styles.heading}>
        <Text style={styles.title}>{'Select Variation '}</Text>
        <MallIconSet.MCIcon name="chevron-right" size={24} />
      </Pressable>
      <View style={styles.thumbnails}>
        {variations.slice(0, MAX_THUMBNAILS).map(({ Id, itemname, images }) => (
          <Pressable
            key={Id}
            onPress={onOpenSheet}
            accessibilityRole="button"
            accessibilityLabel={itemname}
            style={styles.thumbnail}
          >
            <MallPicture uri={images?.[0]?.filename} style={styles.picture} />
          </Pressable>
        ))}
        {nextVariation && (
          <View style={styles.thumbnail}>
            <MallPicture uri={nextVariation.images?.[0]?.filename} style={styles.picture} />
            <View style={styles.shade}>
              <Text style={styles.more}>{`+${variations.length - MAX_THUMBNAILS} more`}</Text>
            </View>
          </View>
        )}
      </View>
      <Separator size={8} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 15, paddingTop: 4, paddingBottom: 14 },
  name: { fontFamily: FONT.BOLD, fontSize: 22 },
  besideBadge: { marginRight: 44 },
  priceRow: { flexDirection: 'row', alignItems: 'center', marginTop: 6 },
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  price: { fontSize: 20, color: MALL_COLOR.ORANGE },
  heading: { height: 46, flexDirection: 'row', alignItems: 'center', paddingLeft: 15, paddingRight: 8 },
  title: { flex: 1, fontFamily: FONT.BOLD, fontSize: 14 },
  thumbnails: { flexDirection: 'row', gap: 8, paddingHorizontal: 15, paddingBottom: 14 },
  thumbnail: {
    width: 48,
    height: 48,
    flexShrink: 1,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MALL_COLOR.BORDER,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  shade: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.65)' },
  more: { fontSize: 9, color: MALL_COLOR.WHITE, textAlign: 'center' },
});
