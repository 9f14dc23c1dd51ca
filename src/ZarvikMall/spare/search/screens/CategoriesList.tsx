import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { type MallProduct, SEARCH_PRODUCT } from '@/graphql/mall/products';
import { useRequest } from '@/graphql/useRequest';
import { LandingSubHeader, MallPicture, Price, Separator } from '@/ZarvikMall/components';
import { productId } from '@/ZarvikMall/model/listings';
import { MALL_REQUEST_OPTIONS } from '@/ZarvikMall/model/requests';
import { MALL_COLOR } from '@/ZarvikMall/theme';

/** A plain search without pages, suggestions or history. */
export function ZarvikMallCategoriesList() {
  const navigation = useAppNavigation();
  const { searchValue } = useParams<'ZarvikMallCategoriesList'>();
  const [text, setText] = useState('');
  const [search, { data, loading, error }] = useRequest(SEARCH_PRODUCT, MALL_REQUEST_OPTIONS);
  const products = data?.searchProduct ?? [];
  useEffect(() => {
    if (!searchValue) return;
    setText(searchValue);
    search({ input: { search: searchValue } });
  }, [searchValue, search]);

  return (
    <View style={styles.screen}>
      <LandingSubHeader
        initialValue={text}
        onSearch={setText}
        onSubmit={() => text && search({ input: { search: text } })}
        onBack={() => navigation.navigate('ZarvikMallSearch', {})}
      />
      {(error || (!loading && text !== '' && products.length === 0)) && (
        <Text style={styles.nothing}>No results found</Text>
      )}
      {!loading && products.length > 0 && <Product data={products} />}
      <LoadingIndicator isLoading={loading} isFlex />
    </View>
  );
}

function Product({ data }: { data: readonly MallProduct[] }) {
  const navigation = useAppNavigation();
  return (
    <FlatList
      data={data}
      numColumns={2}
      keyExtractor={productId}
      columnWrapperStyle={styles.row}
      ListFooterComponent={<Separator size={8} />}
      ListFooterComponentStyle={styles.footer}
      renderItem={({ item: { Id, itemname, images, price, noOfStocks = 0 } }) => (
        <View style={styles.cell}>
          <MallPicture uri={images?.[0]?.filename} style={styles.picture} />
          <Text accessibilityRole="button" onPress={() => navigation.navigate('ZarvikMallProductDetails', { Id })}>
            {itemname}
          </Text>
          <Price amount={price} style={styles.price} />
          <Text style={styles.stock}>{`(${noOfStocks})`}</Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  nothing: { margin: 20, textAlign: 'center', color: MALL_COLOR.GRAY },
  row: { paddingHorizontal: 9, paddingTop: 12 },
  cell: { width: '50%', gap: 3, paddingHorizontal: 6 },
  picture: { width: '100%', height: 120, marginBottom: 3, borderRadius: 8 },
  price: { color: MALL_COLOR.ORANGE },
  stock: { fontSize: 10, color: MALL_COLOR.GRAY },
  footer: { marginTop: 15 },
});
