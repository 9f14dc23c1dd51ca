import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** A time as clocks in the Philippines show it, whatever zone the phone is in. They never change for summer. */
export function manilaTime(time: ConfigType): Dayjs {
  return dayjs(time).utcOffset(8 * 60);
}

/** The same for this moment, to compare with times that services write without a zone. */
export function manilaNow(): Dayjs {
  return dayjs(manilaTime(Date.now()).format('YYYY-MM-DDTHH:mm:ss'));
}

/** Today as "YYYY-MM-DD", the way calendars and their limits write a day. */
export const manilaToday = () => manilaNow().format('YYYY-MM-DD');

/** "Jan 5, 2024 03:07 PM" */
export function manilaDateTime(time: ConfigType): string {
  return manilaTime(time).format('MMM D, YYYY hh:mm A');
}
