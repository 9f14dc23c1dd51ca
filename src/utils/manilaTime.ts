import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

const AHEAD = 8 * 3_600_000;
const WITH_ZONE = /:\d\d.*(Z|GMT|[+-]\d\d:?\d\d)$/i;
const IN_DIGITS = /^\d{4}-\d/;

/**
 * A time as clocks in the Philippines show it, whatever zone the phone is in. They never change for summer as those of
 * phones elsewhere do. So their hands stand in the fields of a UTC time, where the phone's own zone has no say.
 * A text that names no zone is what such a clock has shown.
 */
export function manilaTime(time: ConfigType): Dayjs {
  if (dayjs.isDayjs(time) && time.isUTC()) return time;
  if (typeof time !== 'string' || WITH_ZONE.test(time)) return dayjs.utc(dayjs(time).valueOf() + AHEAD);
  return IN_DIGITS.test(time) ? dayjs.utc(time) : dayjs(time).utc(true);
}

export const manilaNow = () => manilaTime(Date.now());

/** Today as "YYYY-MM-DD", the way calendars and their limits write a day. */
export const manilaToday = () => manilaNow().format('YYYY-MM-DD');

/** The milliseconds until such a day is over. */
export const untilMidnightOf = (day: string) => manilaTime(day).add(1, 'day').diff(manilaNow());

/** "Jan 5, 2024 03:07 PM" */
export function manilaDateTime(time: ConfigType): string {
  return manilaTime(time).format('MMM D, YYYY hh:mm A');
}
