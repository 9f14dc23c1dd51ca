import { useEffect, useState } from 'react';
import { manilaToday, untilMidnightOf } from '@/utils/manilaTime';
import { onAppReturn } from '@/utils/onAppReturn';

/** "Today" and "Tomorrow" are drawn anew by whoever calls this, once the day in Manila is another one. */
export function useToday() {
  const [today, setToday] = useState(manilaToday);
  useEffect(() => {
    const look = () => setToday(manilaToday());
    const midnight = setTimeout(look, untilMidnightOf(today));
    const endReturns = onAppReturn(look);
    return () => {
      clearTimeout(midnight);
      endReturns();
    };
  }, [today]);
}
