import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeTouchEvent,
  Platform,
  Pressable,
  type PressableProps,
  View,
  type ViewProps,
} from 'react-native';
import { useNewest } from '@/utils/useNewest';

type Point = Pick<NativeTouchEvent, 'pageX' | 'pageY'>;

const KeysContext = createContext(new Set<(finger: Point) => void>());

/**
 * Keys that count when a finger goes down, so that two thumbs can take turns. A `Pressable` alone counts when it goes
 * up, and only with no other finger on the screen. Android tells the second finger to what the first one touches:
 * so the pad hears all of them, and each key looks whether it is meant.
 */
export function KeyPad(pad: ViewProps) {
  const [keys] = useState(() => new Set<(finger: Point) => void>());

  function touch({ nativeEvent }: GestureResponderEvent) {
    for (const finger of newFingers(nativeEvent)) for (const look of keys) look(finger);
  }

  return (
    <KeysContext value={keys}>
      <View {...pad} ref={dropClicks} onTouchStart={touch} />
    </KeysContext>
  );
}

interface PadKeyProps extends Pick<PressableProps, 'style'> {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

export function PadKey({ label, onPress, ...key }: PadKeyProps) {
  const keys = useContext(KeysContext);
  const view = useRef<View>(null);
  const press = useNewest(onPress);

  useEffect(() => {
    const look = ({ pageX, pageY }: Point) =>
      view.current?.measure((_x, _y, width, height, left, top) => {
        if (pageX >= left && pageX < left + width && pageY >= top && pageY < top + height) press.current();
      });
    keys.add(look);
    return () => void keys.delete(look);
  }, [keys, press]);

  return (
    <Pressable
      {...key}
      ref={view}
      // A finger has counted before. What is left are a mouse, a keyboard and a screen reader.
      onPress={(event) => event.nativeEvent?.changedTouches || onPress()}
      accessibilityRole="button"
      accessibilityLabel={label}
    />
  );
}

/** Of fingers that come down together, iOS tells all of them to each view that one has touched. */
function newFingers({ changedTouches, targetTouches }: NativeTouchEvent & { targetTouches?: NativeTouchEvent[] }) {
  const here = targetTouches && [...targetTouches].map(({ identifier }) => identifier);
  return [...changedTouches].filter(({ identifier }) => !here || here.includes(identifier));
}

/**
 * A browser lets a click follow, which would fall on what the last digit has opened meanwhile. React hears nothing of a
 * finger whose key has gone by then; the element itself does.
 */
function dropClicks(pad: View | null) {
  if (Platform.OS !== 'web') return;
  const element = pad as unknown as HTMLElement | null;
  element?.addEventListener('touchend', (event) => event.cancelable && event.preventDefault());
}
