import { StyleSheet, View } from 'react-native';
import { NextPage } from '@/common/lists/PagedList';
import { endOf } from '@/common/lists/useListEnd';
import type { PagedRows } from '@/common/lists/usePagedRows';
import type { MallProduct } from '@/graphql/mall/products';
import { LoadFailed } from '@/ZarvikMall/components/MallList';
import { ProductGrid } from '@/ZarvikMall/components/ProductGrid';

/** The products that a search has found. Shows nothing if there are none. */
export function FoundProducts({ pages, kind }: { pages: PagedRows<MallProduct>; kind: 'search' | 'storeSearch' }) {
  if (pages.error) return <LoadFailed retry={pages.reload} />;
  if (pages.rows.length === 0) return null;
  return (
    <ProductGrid
      products={pages.rows}
      kind={kind}
      end={endOf(pages)}
      header={<View style={styles.gap} />}
      footer={<NextPage pages={pages} />}
    />
  );
}

const styles = StyleSheet.create({ gap: { height: 9 } });
