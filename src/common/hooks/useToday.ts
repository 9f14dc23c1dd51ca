import { useEffect, useState } from 'react';
import { manilaToday, untilMidnightOf } from '@/utils/manilaTime';
import { onAppReturn } from '@/utils/onAppReturn';
import { onServiceTimeSet } from '@/utils/serviceTime';

/** Renders the calling component again when a new day begins in Manila, so that "Today" and "Tomorrow" stay right. */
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
