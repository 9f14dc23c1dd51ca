import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { PagedRows } from '@/common/lists/usePagedRows';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** After a page that brought nothing, or failed, the same end asks again no sooner than this, in milliseconds. */
const REST = 2000;
const A_FIFTH = 0.2;

export function isNearEnd({ nativeEvent }: ScrollEvent, points?: number): boolean {
  const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
  const reach = points ?? layoutMeasurement.height * A_FIFTH;
  return layoutMeasurement.height + contentOffset.y >= contentSize.height - reach;
}

interface EndOfListSettings {
  /** How close to the end asks for more; by default a fifth of what is visible. */
  points?: number;
  /** A page that failed is not asked for again. */
  stopsAtFailure?: boolean;
}

/** The props with which a list asks for its next page. `onEndReached` serves one that is too short to scroll. */
export function useEndOfList<Row>(pages: PagedRows<Row>, { points, stopsAtFailure }: EndOfListSettings = {}) {
  const asked = useRef<{ after: number; at: number }>(undefined);
  useEffect(() => {
    if (pages.loading) asked.current = undefined;
  }, [pages.loading]);

  function onEndReached() {
    const after = pages.rows.length;
    if (after === 0 || pages.loading || pages.loadingMore || (stopsAtFailure && pages.nextFailed)) return;
    if (asked.current?.after === after && performance.now() - asked.current.at < REST) return;
    asked.current = { after, at: performance.now() };
    pages.loadMore();
  }

  function onScroll(event: ScrollEvent) {
    if (isNearEnd(event, points)) onEndReached();
  }

  return { onScroll, onEndReached, onEndReachedThreshold: A_FIFTH, scrollEventThrottle: 16 };
}
