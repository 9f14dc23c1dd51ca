import { cloneElement, type Ref, useCallback, useRef } from 'react';
import { type ScrollViewProps, StyleSheet, type ViewStyle } from 'react-native';
import BrowserScrollView from 'react-native-web/dist/exports/ScrollView';
import { useLatest } from '@/utils/useLatest';
import { watchScrolling } from './scrolling';

interface Props extends ScrollViewProps {
  ref?: Ref<HTMLElement>;
}

/** The browser's scroll view, with momentum events, mouse drags and pull to refresh. */
function ScrollView({ ref, refreshControl, style, ...props }: Props) {
  const latest = useLatest({ ref, props });
  const stopWatching = useRef<() => void>(undefined);
  const attach = useCallback(
    (node: HTMLElement | null) => {
      const forwardedRef = latest.current.ref;
      if (typeof forwardedRef === 'function') forwardedRef(node);
      else if (forwardedRef) forwardedRef.current = node;
      stopWatching.current?.();
      stopWatching.current = node ? watchScrolling(node, () => latest.current.props) : undefined;
    },
    [latest],
  );

  // The last scroll event comes late. If another screen covers the view by then, its offset would be 0.
  const onScroll: Props['onScroll'] = (event) => {
    if (event.nativeEvent.layoutMeasurement.height > 0) props.onScroll?.(event);
  };

  // Phones report every frame by default.
  const scrollViewProps = { scrollEventThrottle: 16, ...props, onScroll, ref: attach };
  if (!refreshControl) return <BrowserScrollView {...scrollViewProps} style={style} />;

  const { outer, inner } = splitStyle(StyleSheet.flatten(style) ?? {});
  return cloneElement(refreshControl, { style: outer }, <BrowserScrollView {...scrollViewProps} style={inner} />);
}

export default ScrollView;

/** The names of the styles that place a view in its parent. */
const LAYOUT_STYLES =
  /^(margin|flex$|flexGrow|flexShrink|flexBasis|alignSelf|position|top|bottom|left|right|start|end|width|height|min|max|zIndex|display|transform|opacity)/;

/**
 * The refresh control wraps the scroll view. So the styles that place the view in its parent go to the refresh control.
 */
function splitStyle(style: ViewStyle) {
  const entries = Object.entries(style);
  return {
    outer: Object.fromEntries(entries.filter(([name]) => LAYOUT_STYLES.test(name))) as ViewStyle,
    inner: Object.fromEntries(entries.filter(([name]) => !LAYOUT_STYLES.test(name))) as ViewStyle,
  };
}
