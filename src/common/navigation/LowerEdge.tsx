import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

const WindowInsets = createContext<EdgeInsets | null>(null);

/** For what lies over the whole window, whichever page it is opened from. */
export function useWindowInsets(): EdgeInsets {
  const insets = useSafeAreaInsets();
  return useContext(WindowInsets) ?? insets;
}

interface LowerEdgeProps {
  /** Off for a page whose ground reaches to the window's edge: its content then reads the insets itself. */
  kept: boolean;
  children: ReactNode;
}

/** Keeps a page clear of the phone's own bar or gestures at the lower edge. */
export function LowerEdge({ kept, children }: LowerEdgeProps) {
  const insets = useSafeAreaInsets();
  const room = kept ? insets.bottom : 0;
  const left = useMemo(() => ({ ...insets, bottom: insets.bottom - room }), [insets, room]);
  return (
    <WindowInsets value={useWindowInsets()}>
      <SafeAreaInsetsContext value={left}>
        <View style={[styles.page, room > 0 && [styles.ending, { marginBottom: room }]]}>{children}</View>
      </SafeAreaInsetsContext>
    </WindowInsets>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The shadow of a bar at the page's end would fall on the free strip.
  ending: { overflow: 'hidden' },
});
