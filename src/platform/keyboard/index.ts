import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

/** iOS also tells it ahead: what makes room can then move along with the keyboard. */
const WHEN = Platform.OS === 'ios' ? 'Will' : 'Did';

/** The height of the keyboard on the screen; 0 while it is hidden. Android leaves out its own bar below it. */
export function useKeyboard(): number {
  const [height, setHeight] = useState(() => Keyboard.metrics()?.height ?? 0);
  useEffect(() => {
    const shown = Keyboard.addListener(`keyboard${WHEN}Show`, (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      setHeight(event.endCoordinates.height);
    });
    const hidden = Keyboard.addListener(`keyboard${WHEN}Hide`, (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      setHeight(0);
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return height;
}
