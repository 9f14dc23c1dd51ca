import type { ComponentProps } from 'react';
import { FlatList, type FlatListProps, RefreshControl, StyleSheet } from 'react-native';
import { StatusView } from '@/common/kit/StatusView';
import { MALL_COLOR } from '../theme';
import { Loading } from './basics';

type EmptyProps = Pick<ComponentProps<typeof StatusView>, 'picture' | 'pictureSize' | 'title' | 'message'>;

export function EmptyState(view: EmptyProps) {
  return <StatusView {...view} messageStyle={styles.message} />;
}

/** The shop's screens show their own loader after a pull. */
export const pullTo = (reload: () => unknown) => (
  <RefreshControl refreshing={false} onRefresh={reload} colors={[MALL_COLOR.ORANGE]} />
);

interface MallListProps<Row> extends Omit<FlatListProps<Row>, 'data'> {
  rows: readonly Row[];
  /** The animation takes the place of the list. */
  loading?: boolean;
  reload: () => unknown;
  empty?: EmptyProps | false;
}

/** A list that comes whole. It can be pulled also while it is empty, which is how a failed load looks. */
export function MallList<Row>({ rows, loading, reload, empty, ...list }: MallListProps<Row>) {
  if (loading) return <Loading />;
  return (
    <FlatList
      data={rows}
      refreshControl={pullTo(reload)}
      ListEmptyComponent={empty ? <EmptyState {...empty} /> : null}
      showsVerticalScrollIndicator={false}
      windowSize={7}
      contentContainerStyle={styles.content}
      {...list}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  message: { color: MALL_COLOR.DARK },
});
