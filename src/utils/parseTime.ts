import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

/** Reads a time of the Philippines, and gives it in the form of `manilaTime`. The first format that fits counts. */
export function parseTime(text: string | null | undefined, ...formats: string[]): Dayjs {
  const times = (formats.length > 0 ? formats : ['HH:mm']).map((format) => dayjs.utc(text, format));
  return times.find((time) => time.isValid()) ?? times[0]!;
}
