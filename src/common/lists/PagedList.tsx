import { type ReactElement, type Ref, useState } from 'react';
import { FlatList, type FlatListProps, RefreshControl, StyleSheet } from 'react-native';
import { useTimeout } from '../hooks/useTimeout';
import { Button } from '../kit/Button';
import { LoadingIndicator } from '../kit/LoadingIndicator';
import { SomethingWentWrong } from '../presets/wallet/status';
import { COLOR } from '../theme/standard';
import type { PagedRows } from './usePagedRows';

interface PagedListProps<Row> extends Omit<FlatListProps<Row>, 'data'> {
  ref?: Ref<FlatList<Row>>;
  pages: Omit<PagedRows<Row>, 'update'>;
  /** In place of the wallet's view of a first page that failed. */
  failed?: ReactElement;
}

const REST_AT_END = 1000;

/** Draws the rows of `usePagedRows` in each of their states: loading, failed, empty, pulled, and growing. */
export function PagedList<Row>({ pages, failed, contentContainerStyle, ...list }: PagedListProps<Row>) {
  // A list tells of its end once for each length. After a fast scroll that length is a guess, and can be the same
  // with a page more: whoever then rests at the very end would look at the spinner for ever.
  const [isAtEnd, setAtEnd] = useState(false);
  useTimeout(() => pages.nextFailed || pages.loadMore(), REST_AT_END, { subject: isAtEnd && pages.rows.length });

  if (pages.error) return failed ?? <SomethingWentWrong error={pages.error} onRefetch={pages.reload} />;
  if (!pages.isLoaded) return <LoadingIndicator isLoading isFlex />;
  return (
    <FlatList
      data={pages.rows}
      refreshControl={
        <RefreshControl refreshing={pages.refreshing} onRefresh={pages.refresh} colors={[COLOR.ORANGE]} />
      }
      // A page that didn't come waits for its button: the list's end would ask for it again and again.
      onEndReached={pages.nextFailed ? undefined : pages.loadMore}
      onEndReachedThreshold={0.3}
      onScroll={({ nativeEvent: { contentSize, contentOffset, layoutMeasurement } }) =>
        setAtEnd(contentSize.height - contentOffset.y - layoutMeasurement.height < 1)
      }
      onContentSizeChange={() => setAtEnd(false)}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.rows, contentContainerStyle]}
      ListFooterComponent={
        pages.nextFailed ? (
          <Button kind="text" label="Try again" delay={0} onPress={pages.loadMore} />
        ) : (
          <LoadingIndicator isLoading={pages.hasMore} size="small" />
        )
      }
      {...list}
    />
  );
}

const styles = StyleSheet.create({
  rows: { flexGrow: 1, paddingBottom: 16 },
});
