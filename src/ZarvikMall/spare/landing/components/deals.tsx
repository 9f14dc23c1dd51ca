import type { ReactNode } from 'react';
import { ImageBackground, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { GET_FEATURED_PRODUCTS, type MallProduct } from '@/graphql/mall/products';
import { useQuery } from '@/graphql/useRequest';
import { FormerPrice, MallPicture, Price, Separator } from '@/ZarvikMall/components';
import { SectionHeading } from '@/ZarvikMall/components/SectionHeading';
import { useRefCom } from '@/ZarvikMall/hooks/useRefCom';
import { MallImages } from '@/ZarvikMall/images';
import { CardStrip } from '@/ZarvikMall/landing/components/sections';
import { MALL_REQUEST_OPTIONS } from '@/ZarvikMall/model/requests';
import { MALL_COLOR } from '@/ZarvikMall/theme';

// Two more sections for the landing, which doesn't show them at present.

export function FlashSale() {
  const navigation = useAppNavigation();
  const input = { offset: 90, limit: 3, refCom: useRefCom() };
  const { data, loading } = useQuery(GET_FEATURED_PRODUCTS, { ...MALL_REQUEST_OPTIONS, variables: { input } });
  const seeAll = () => navigation.navigate('ZarvikMallSearch', { searchValue: 'Featured Items', origin: 'flashsale' });
  return (
    <View>
      <ImageBackground source={MallImages.flashsalebg}>
        <SectionHeading title="Featured Items" link="Shop now " onPress={seeAll} disabled={loading} />
        <CardStrip loading={loading}>
          {data?.getFeaturedProducts?.map((product) => (
            <Deal key={product.Id} product={product} width={109} height={120}>
              <Text style={styles.rate}>{product.discountRate}</Text>
            </Deal>
          ))}
        </CardStrip>
      </ImageBackground>
      <Separator size={8} />
    </View>
  );
}

export function Offers() {
  const navigation = useAppNavigation();
  const input = { offset: 30, limit: 5 };
  const { data, loading } = useQuery(GET_FEATURED_PRODUCTS, { ...MALL_REQUEST_OPTIONS, variables: { input } });
  const products = data?.getFeaturedProducts ?? [];
  const seeAll = () => navigation.navigate('ZarvikMallSearch', { searchValue: "Today's Offers", origin: 'sale' });
  return (
    <View>
      <SectionHeading title="Piso Deal" onPress={seeAll} />
      {products.length === 0 && <View style={[styles.blank, loading && styles.skeleton]} />}
      {loading && <View style={[styles.blank, styles.skeleton, styles.line]} />}
      <CardStrip>
        {products.map((product) => (
          <Deal key={product.Id} product={product} width={80} height={80} />
        ))}
      </CardStrip>
      <Separator size={8} />
    </View>
  );
}

interface DealProps {
  product: MallProduct;
  /** The size of the picture. */
  width: number;
  height: number;
  children?: ReactNode;
}

function Deal({ product: { Id, itemname, images, price, compareAtPrice }, width, height, children }: DealProps) {
  const navigation = useAppNavigation();
  const open = () => navigation.navigate('ZarvikMallProductDetails', { Id });
  return (
    <Pressable onPress={open} accessibilityRole="button" accessibilityLabel={itemname}>
      <MallPicture uri={images?.[0]?.filename} style={[styles.picture, { width, height }]} />
      <Price amount={price} style={styles.price} />
      <FormerPrice product={{ price, compareAtPrice }} />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  blank: { height: 70, marginHorizontal: 15 },
  skeleton: { borderRadius: 6, backgroundColor: MALL_COLOR.LIGHT },
  line: { height: 12, marginTop: 8 },
  picture: { marginBottom: 4, borderRadius: 8 },
  price: { color: MALL_COLOR.ORANGE },
  rate: { fontSize: 11 },
});
