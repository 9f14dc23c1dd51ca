import { useEffect, useState } from 'react';
import { createWaits } from '@/utils/waits';

/** `after(500, goOn)`, for a press or an answer. What is still to come ends with the screen, or with `drop`. */
export function useLater() {
  const [waits] = useState(createWaits);
  useEffect(waits.begin, []);
  return waits;
}
