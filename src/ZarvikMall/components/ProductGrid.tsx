import { FlashList } from '@shopify/flash-list';
import { type ReactElement, useCallback, useMemo, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { MallProduct } from '@/graphql/mall/products';
import { PAGE_SIZE } from '../model/requests';
import { ProductTile, type TileKind } from './ProductTile';

interface ProductGridProps {
  products: readonly MallProduct[];
  kind: TileKind;
  /** Scrolls with the tiles. */
  head?: ReactElement;
  foot?: ReactElement | null;
  /** Called once each time that the reader comes to the end, and again when the end has moved. */
  onEnd?: () => void;
  /** How near counts as the end, in points. */
  endMargin?: number;
  /** The end only counts once a fling has begun since it last did. */
  needsFling?: boolean;
  onScroll?: (offset: number) => void;
}

type Pair = readonly MallProduct[];

const keyOf = (_: Pair, index: number) => String(index);

/** Two columns of tiles, which are used again as they scroll out of sight. */
export function ProductGrid({ products, kind, head, foot, ...scrolling }: ProductGridProps) {
  const window = useWindowDimensions();
  const pairs = useMemo(
    () => products.flatMap((_, index) => (index % 2 ? [] : [products.slice(index, index + 2)])),
    [products],
  );
  const renderPair = useCallback(
    ({ item: [left, right] }: { item: Pair }) => (
      <View style={styles.row}>
        <View style={styles.cell}>{left && <ProductTile product={left} kind={kind} />}</View>
        <View style={styles.cell}>{right && <ProductTile product={right} kind={kind} />}</View>
      </View>
    ),
    [kind],
  );
  return (
    <FlashList
      data={pairs}
      renderItem={renderPair}
      keyExtractor={keyOf}
      ListHeaderComponent={head}
      ListFooterComponent={foot}
      maintainVisibleContentPosition={AS_IT_COMES}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      // In a window so high that a whole page fits, nobody could scroll for the next.
      onContentSizeChange={(_, height) => {
        if (products.length >= PAGE_SIZE && height > 0 && height < window.height) scrolling.onEnd?.();
      }}
      {...useScrolling(scrolling)}
    />
  );
}

/** A head that grows pushes the tiles down, and the page stays where it is. */
const AS_IT_COMES = { disabled: true };

type Scrolling = Pick<ProductGridProps, 'onEnd' | 'endMargin' | 'needsFling' | 'onScroll'>;

function useScrolling({ onEnd, endMargin = 20, needsFling, onScroll }: Scrolling) {
  const reportedHeight = useRef<number>(undefined);
  const hasFlung = useRef(false);

  function look({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
    if (layoutMeasurement.height + contentOffset.y < contentSize.height - endMargin) {
      reportedHeight.current = undefined;
    } else if (reportedHeight.current !== contentSize.height && (hasFlung.current || !needsFling)) {
      reportedHeight.current = contentSize.height;
      hasFlung.current = false;
      onEnd?.();
    }
  }

  return {
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      onScroll?.(nativeEvent.contentOffset.y);
      look(nativeEvent);
    },
    onMomentumScrollBegin({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      hasFlung.current = true;
      look(nativeEvent);
    },
  };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 9 },
  cell: { width: '50%' },
});
