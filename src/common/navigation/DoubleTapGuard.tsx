import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useTimeout } from '../hooks/useTimeout';
import { navigationRef } from './navigationRef';

/** A screen that comes later than this after a touch comes too late for its second tap. */
const SOON_AFTER = 600;
const COVERED_FOR = 350;
const SIZE = 72;

interface Touch {
  x: number;
  y: number;
  at: number;
}

/**
 * When a touch has changed the screen, covers the spot under the finger for a moment: the second half of a double
 * tap must not press what the next screen has there. The rest of that screen can be used at once.
 */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const last = useRef<Touch>(undefined);
  const [covered, setCovered] = useState<Touch>();

  useEffect(() => {
    const { container } = navigationRef;
    let shown: string | undefined;
    return container.addListener('state', () => {
      const before = shown;
      shown = container.getCurrentRoute()?.key;
      if (shown !== before && last.current && performance.now() - last.current.at < SOON_AFTER) {
        setCovered(last.current);
      }
    });
  }, []);

  useTimeout(() => setCovered(undefined), COVERED_FOR, { subject: covered });

  function notice({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    last.current = { x: pageX, y: pageY, at: performance.now() };
    return false;
  }

  return (
    <View style={styles.app} onStartShouldSetResponderCapture={notice}>
      {children}
      {covered && (
        <View collapsable={false} style={[styles.cover, { left: covered.x - SIZE / 2, top: covered.y - SIZE / 2 }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1, overflow: 'hidden' },
  cover: { position: 'absolute', width: SIZE, height: SIZE },
});
