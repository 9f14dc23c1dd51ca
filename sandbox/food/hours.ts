import { timeInManila } from '../world/dates.ts';

/**
 * What the opening hours of a restaurant look like, whatever the time of day is: it opens later today or on another
 * day, is open with nothing to sell, or is closed without an opening time. By default, a restaurant is always open.
 */
export type Hours = 'laterToday' | 'anotherDay' | 'nothingToSell' | 'unknown';

/** The fields for the opening hours in a restaurant's record. */
export function openingHoursOf(shopId: number, hours: Hours | undefined, now = new Date()) {
  const inManila = new Date(`${timeInManila(now).replace(' ', 'T')}Z`);
  const hoursIn = (daysAhead: number, fromTime: string, toTime: string) => {
    const day = ((inManila.getUTCDay() + daysAhead + 6) % 7) + 1;
    return { id: `${shopId}${day}`, shopId, fromTime, toTime, day, status: 1, dayStatus: fromTime === toTime ? 0 : 1 };
  };
  const restDay = hoursIn(0, '00:00:00', '00:00:00');
  const closed = { hasOpen: false, isOpen: 0, hasProduct: true };

  switch (hours) {
    case 'laterToday': {
      const hour = inManila.getUTCHours() + 2;
      const today = hoursIn(0, hour < 24 ? `${String(hour).padStart(2, '0')}:00:00` : '23:59:58', '23:59:59');
      return { ...closed, operatingHours: today, nextOperatingHrs: today, dayLapsed: 0 };
    }
    case 'anotherDay':
      return { ...closed, operatingHours: restDay, nextOperatingHrs: hoursIn(2, '09:00:00', '21:00:00'), dayLapsed: 2 };
    case 'unknown':
      return { ...closed, operatingHours: restDay, nextOperatingHrs: null, dayLapsed: null };
    default:
      return {
        hasOpen: true,
        isOpen: 1,
        hasProduct: hours !== 'nothingToSell',
        operatingHours: hoursIn(0, '00:00:00', '23:59:59'),
        nextOperatingHrs: hoursIn(1, '00:00:00', '23:59:59'),
        dayLapsed: 1,
      };
  }
}
