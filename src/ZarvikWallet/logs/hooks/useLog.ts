import { useMemo, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Cursors } from '@/common/lists/cursors';
import type { Position } from '@/common/lists/pager';
import { usePagedRows } from '@/common/lists/usePagedRows';
import { useErrorAlert } from '../../foundation/hooks/useErrorAlert';
import { watchListEnd } from '../model/listEnd';
import { askPage, type WalletLogProfile } from '../model/profiles';

/** The pages of one log, and what its screen shows while they come. */
export function useLog<Node>(profile: WalletLogProfile<Node>) {
  const { refreshShows, opensWithSpinner, errorView, keepsRows, loadsEagerly = false } = profile;
  const tell = useErrorAlert();
  const pages = usePagedRows({
    ask: (position: Position<Cursors>) => askPage(profile, position),
    onError: (error, { page }) => page === 0 && tell(error),
  });
  const { refreshing, loadMore } = pages;
  const isLoading = pages.loading || !(pages.isLoaded || pages.error);
  const listStays = errorView === 'none' || (keepsRows && pages.rows.length > 0);
  const [wasLoading, setWasLoading] = useState(false);

  return {
    rows: pages.rows,
    hasMore: pages.hasMore,
    error: listStays ? undefined : pages.error,
    isLoading,
    refresh() {
      setWasLoading(isLoading);
      pages.refresh();
    },
    showsSpinner: opensWithSpinner && isLoading && !refreshing,
    showsStrip: refreshing && refreshShows === 'strip',
    showsOverlay: refreshing && (refreshShows === 'overlay' || (refreshShows === 'lateOverlay' && wasLoading)),
    listEnd: useMemo(() => listEndProps(watchListEnd({ loadMore, isEager: loadsEagerly })), [loadMore, loadsEagerly]),
  };
}

function listEndProps(end: ReturnType<typeof watchListEnd>) {
  return {
    onEndReachedThreshold: end.threshold,
    onEndReached: end.reached,
    onMomentumScrollBegin: end.fling,
    onTouchStart: end.gesture,
    onWheel: end.gesture,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => end.measure({ visible: nativeEvent.layout.height }),
    onContentSizeChange: (_: number, content: number) => end.measure({ content }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      end.measure({ offset: nativeEvent.contentOffset.y }),
  };
}
