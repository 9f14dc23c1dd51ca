import { useSyncExternalStore } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** iOS also tells it ahead: what makes room can then move along with the keyboard. */
const WHEN = Platform.OS === 'ios' ? 'Will' : 'Did';

// Heard from the start: what opens while the keyboard goes has missed that, and React Native takes it for open until it rests.
let height = 0;
const listeners = new Set<() => void>();

function follow(event: KeyboardEvent, next: number) {
  Keyboard.scheduleLayoutAnimation(event);
  height = next;
  for (const listener of listeners) listener();
}
Keyboard.addListener(`keyboard${WHEN}Show`, (event) => follow(event, event.endCoordinates.height));
Keyboard.addListener(`keyboard${WHEN}Hide`, (event) => follow(event, 0));

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The height of the keyboard on the screen; 0 while it is hidden. Android leaves out its own bar below it. */
export const useKeyboard = () => useSyncExternalStore(subscribe, () => height);
