import { useEffect, useState } from 'react';
import { createWaits } from '@/utils/waits';

/** Timers for what follows a press or an answer: `after(500, goOn)`. They end with the screen, or with `drop`. */
export function useLater() {
  const [waits] = useState(createWaits);
  useEffect(waits.begin, []);
  return waits;
}
