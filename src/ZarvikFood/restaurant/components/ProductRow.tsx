import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { FoodProduct } from '@/graphql/food/products';
import { FoodText, ONE_LINE } from '@/ZarvikFood/components/FoodText';
import { ProgressiveImage } from '@/ZarvikFood/components/ProgressiveImage';
import { resellerRate } from '@/ZarvikFood/model/shopTexts';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { PromoTag, ResellerTag } from './tags';

interface ProductRowProps {
  product: FoodProduct;
  shopHasOrderInstruction?: number | null;
}

export const ProductRow = memo(function ProductRow({ product, shopHasOrderInstruction }: ProductRowProps) {
  const navigation = useAppNavigation();
  const rate = resellerRate(product.resellerDiscount);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('ZarvikFoodItemDetails', { Id: product.Id, shopHasOrderInstruction })}
      style={styles.row}
    >
      <ProgressiveImage source={product.filename} style={styles.picture} />
      <View style={styles.texts}>
        <FoodText mode="semibold" fontSize={14} textProps={ONE_LINE}>
          {product.itemname}
        </FoodText>
        <FoodText fontSize={11} color={FOOD_COLOR.darkgray} textProps={ONE_LINE}>
          {product.summary}
        </FoodText>
        {(product.promoVoucher || rate) && (
          <View style={styles.tags}>
            {product.promoVoucher && <PromoTag text={product.promoVoucher.vname} />}
            {rate && <ResellerTag text={`Reseller ${rate}`} />}
          </View>
        )}
      </View>
      <FoodText fontSize={11} color={FOOD_COLOR.darkgray}>
        {'from '}
        <FoodText mode="semibold" color={FOOD_COLOR.orange}>{`₱${product.price.toFixed(2)}`}</FoodText>
      </FoodText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16, paddingVertical: 10 },
  picture: { width: 70, height: 70, borderRadius: 10 },
  texts: { flex: 1, gap: 4 },
  tags: { flexDirection: 'row', gap: 4 },
});
