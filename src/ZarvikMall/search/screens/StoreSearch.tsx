import { StyleSheet, View } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { useParams } from '@/common/navigation/hooks';
import type { Key } from '@/graphql/mall/tada';
import { LandingSubHeader, Separator } from '../../components';
import { NothingFound } from '../../components/NothingFound';
import { ProductGrid } from '../../components/ProductGrid';
import { SwipeReloader } from '../../components/SwipeReloader';
import { SOMETHING_WENT_WRONG } from '../../model/rest';
import { MALL_COLOR } from '../../theme';
import { TextList } from '../components/TextList';
import { useStoreSearch } from '../hooks/useStoreSearch';

export function ZarvikMallStoreSearch() {
  const { id } = useParams<'ZarvikMallStoreSearch'>();
  return <StoreSearch key={id} shopId={id} />;
}

function StoreSearch({ shopId }: { shopId: Key }) {
  const { text, history, products, suggestions, searchFor, ...search } = useStoreSearch(shopId);
  return (
    <View style={styles.screen}>
      <LandingSubHeader
        placeholder="Search in Store"
        focused
        initialValue={text}
        onSearch={search.type}
        onSubmit={search.submit}
      />
      {search.foundNothing && <NothingFound />}
      <LoadingIndicator isLoading={search.isSearching} isFlex />
      {search.hasFailed && <Text style={styles.failure}>{SOMETHING_WENT_WRONG}</Text>}
      {suggestions.length > 0 && (
        <TextList
          title="Product"
          rows={suggestions.map(({ tags, images }) => ({ text: tags ?? '', picture: images?.[0]?.filename ?? null }))}
          onPick={searchFor}
        />
      )}
      {!text && (
        <TextList
          title="Search History"
          rows={history.newest.map((entry) => ({ text: entry }))}
          onPick={searchFor}
          onClear={history.clear}
        />
      )}
      {products.length > 0 && (
        <ProductGrid
          products={products}
          kind="storeSearch"
          onEnd={search.loadMore}
          endMargin={1}
          head={<View style={styles.gap} />}
          foot={
            <View>
              <SwipeReloader state={false} />
              <Separator size={8} />
            </View>
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  failure: { textAlign: 'center' },
  gap: { height: 9 },
});
