import { useSyncExternalStore } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** Part of the events' names. Only iOS reports the keyboard before it moves, so that the screen can move with it. */
const EVENT_TIME = Platform.OS === 'ios' ? 'Will' : 'Did';

// These listeners are added when the app starts. A screen that adds its own while the keyboard is closing would miss
// the event, and React Native still reports an open keyboard then.
let height = 0;
const listeners = new Set<() => void>();

function updateHeight(event: KeyboardEvent, newHeight: number) {
  Keyboard.scheduleLayoutAnimation(event);
  height = newHeight;
  for (const listener of listeners) listener();
}
Keyboard.addListener(`keyboard${EVENT_TIME}Show`, (event) => updateHeight(event, event.endCoordinates.height));
Keyboard.addListener(`keyboard${EVENT_TIME}Hide`, (event) => updateHeight(event, 0));

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The height of the keyboard; 0 while it is hidden. On Android, the system's bar below it isn't included. */
export const useKeyboard = () => useSyncExternalStore(subscribe, () => height);
