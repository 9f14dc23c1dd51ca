const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** 1 is Monday and 7 Sunday; anything else reads as Monday. */
export function getWeekDay(day?: number | string | null, full = false): string {
  const name = WEEKDAYS[Number(day) - 1] ?? 'Monday';
  return full ? name : name.slice(0, 3);
}

/** What a rider can be tipped, in pesos. */
export const availableTips = [20, 50, 100, 150, 200, 250].map((amount, index) => ({ id: index + 1, amount }));

/** The orders in which categories can be listed. */
export const searchData = [
  { id: 1, title: 'Most Searched' },
  { id: 2, title: 'Arranged Alphabetically' },
] as const;

/** How far restaurants are looked for, in kilometres. */
export const RADIUS = 3;
