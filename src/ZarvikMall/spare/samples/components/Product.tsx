import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { Stars } from '@/common/kit/Stars';
import { Text } from '@/common/kit/Text';
import { Price, Separator } from '@/ZarvikMall/components';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { sampleProducts, testData2Suggestions } from '../model/sampleData';

/** A grid of sample products that grows three times. */
export function Product() {
  const [products, setProducts] = useState(() => sampleProducts(8));
  return (
    <FlatList
      data={products}
      numColumns={2}
      keyExtractor={(_, index) => String(index)}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.001}
      onEndReached={() => setProducts((shown) => (shown.length < 30 ? [...shown, ...testData2Suggestions] : shown))}
      ListFooterComponent={<Separator size={8} />}
      ListFooterComponentStyle={styles.footer}
      renderItem={({ item }) => (
        <View style={styles.tile}>
          <Image source={item.image} style={styles.picture} aria-hidden />
          <Text>{item.label}</Text>
          <Price amount={item.price} style={styles.price} />
          <View style={styles.facts}>
            <Stars rating={item.rating} size={12} gap={1} color={MALL_COLOR.STAR} emptyColor={MALL_COLOR.BORDER} />
            <Text style={styles.small}>{`(${item.stock})`}</Text>
            <Text style={styles.small}>{`${item.sold} sold`}</Text>
          </View>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  tile: { width: '50%', gap: 3, padding: 8 },
  picture: { width: '100%', height: 120, borderRadius: 8 },
  price: { color: MALL_COLOR.ORANGE },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  small: { fontSize: 10, color: MALL_COLOR.GRAY },
  footer: { marginTop: 15 },
});
