import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, type View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { useKeyboard } from '@/platform/keyboard';
import { useWindowInsets } from '../navigation/LowerEdge';

/** How far the keyboard reaches up from the window's lower edge. */
export function useKeyboardEdge(): number {
  const keyboard = useKeyboard();
  const insets = useWindowInsets();
  return keyboard > 0 && Platform.OS === 'android' ? keyboard + insets.bottom : keyboard;
}

/**
 * How much of a part the keyboard covers while somebody types in it, wherever the part stands: `frame` goes to its
 * outermost view. What lies behind a dialog with a field stays as it is.
 */
export function useKeyboardRoom() {
  const edge = useKeyboardEdge();
  const window = useSafeAreaFrame();
  const ref = useRef<View>(null);
  const [isTypedIn, setTypedIn] = useState(false);
  const [covered, setCovered] = useState(0);
  // Browsers make the room themselves.
  const isUp = edge > 0 && Platform.OS !== 'web';

  const onLayout = useCallback(() => {
    if (!isUp || !isTypedIn) return;
    ref.current?.measure((_x, _y, _width, height, _left, top) =>
      setCovered(Math.max(0, top + height - (window.height - edge))),
    );
  }, [isUp, isTypedIn, window.height, edge]);
  useLayoutEffect(onLayout, [onLayout]);

  useEffect(() => {
    if (isUp) return () => setTypedIn(false);
  }, [isUp]);

  const frame = { ref, onLayout, onFocus: () => setTypedIn(true), collapsable: false };
  return { room: isUp && isTypedIn ? covered : 0, frame };
}
