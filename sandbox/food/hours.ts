import { timeInManila } from '../world/dates.ts';

/**
 * Makes a restaurant unavailable at any time of day. With 'closed', it has no next opening time. By default, a
 * restaurant is always open.
 */
export type Availability = 'opensLaterToday' | 'opensAnotherDay' | 'nothingToSell' | 'closed';

/** The fields for the opening hours in a restaurant's record. */
export function openingHoursOf(shopId: number, availability: Availability | undefined, now = new Date()) {
  // The UTC fields of this date are the time in Manila.
  const inManila = new Date(`${timeInManila(now).replace(' ', 'T')}Z`);
  const hoursIn = (daysAhead: number, fromTime: string, toTime: string) => {
    // 1 is Monday, 7 is Sunday.
    const day = ((inManila.getUTCDay() + daysAhead + 6) % 7) + 1;
    return { id: `${shopId}${day}`, shopId, fromTime, toTime, day, status: 1, dayStatus: fromTime === toTime ? 0 : 1 };
  };
  const restDay = hoursIn(0, '00:00:00', '00:00:00');
  const closed = { hasOpen: false, isOpen: 0, hasProduct: true };

  switch (availability) {
    case 'opensLaterToday': {
      // Opens in one to two hours or, late in the evening, just before midnight.
      const hour = inManila.getUTCHours() + 2;
      const today = hoursIn(0, hour < 24 ? `${String(hour).padStart(2, '0')}:00:00` : '23:59:58', '23:59:59');
      return { ...closed, operatingHours: today, nextOperatingHrs: today, dayLapsed: 0 };
    }
    case 'opensAnotherDay':
      return { ...closed, operatingHours: restDay, nextOperatingHrs: hoursIn(2, '09:00:00', '21:00:00'), dayLapsed: 2 };
    case 'closed':
      return { ...closed, operatingHours: restDay, nextOperatingHrs: null, dayLapsed: null };
    default:
      return {
        hasOpen: true,
        isOpen: 1,
        hasProduct: availability !== 'nothingToSell',
        operatingHours: hoursIn(0, '00:00:00', '23:59:59'),
        nextOperatingHrs: hoursIn(1, '00:00:00', '23:59:59'),
        dayLapsed: 1,
      };
  }
}
