import { useEffect, useState } from 'react';
import { manilaToday, untilMidnightOf } from '@/utils/manilaTime';
import { onAppReturn } from '@/utils/onAppReturn';
import { onServiceTimeSet } from '@/utils/serviceTime';

/** "Today" and "Tomorrow" are drawn anew by whoever calls this, once the day in Manila is another one. */
export function useToday() {
  const [today, setToday] = useState(manilaToday);
  useEffect(() => {
    const look = () => setToday(manilaToday());
    const midnight = setTimeout(look, untilMidnightOf(today));
    const ends = [onAppReturn(look), onServiceTimeSet(look)];
    return () => {
      clearTimeout(midnight);
      for (const end of ends) end();
    };
  }, [today]);
}
