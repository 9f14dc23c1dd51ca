import { useEffect, useState } from 'react';
import { type After, createWaits } from '../model/waits';

/** `after(500, goOn)`, which does nothing once the screen has gone. */
export function useWaits(): After {
  const [waits] = useState(createWaits);
  useEffect(waits.begin, []);
  return waits.after;
}
