import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Animated, type FlatList, Platform } from 'react-native';
import { type ListEnd, type ScrollEvent, useListEnd } from '@/common/lists/useListEnd';
import type { FoodProduct } from '@/graphql/food/products';
import { useLatest } from '@/utils/useLatest';
import type { MenuScroll } from './useMenuScroll';

/** Props for the list of one category, which scroll it together with the header while `isShown` is true. */
export function useMenuListScroll(scroll: MenuScroll, key: string, isShown: boolean, listEnd: ListEnd) {
  const list = useRef<FlatList<FoodProduct>>(null);
  // On phones, a new list can't scroll before its first layout, so it gets its offset as a prop.
  const [contentOffset] = useState(() => ({ x: 0, y: scroll.offsetFor(key) }));
  useLayoutEffect(() => {
    if (isShown) scroll.show(key, list.current);
  }, [isShown, scroll, key]);

  const end = useListEnd(listEnd);
  const latestEnd = useLatest(end);
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: scroll.scrollY } } }], {
        useNativeDriver: Platform.OS !== 'web',
        listener(event: ScrollEvent) {
          scroll.saveOffset(key, event.nativeEvent.contentOffset.y);
          latestEnd.current.onScroll(event);
        },
      }),
    [scroll, key, latestEnd],
  );

  return { ...end, ref: list, contentOffset, onScroll: isShown ? onScroll : undefined };
}
