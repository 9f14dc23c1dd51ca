import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

/**
 * Parses a Philippine time by the first format that matches. The result is stored as if it were UTC, like `manilaTime`.
 */
export function parseTime(text: string | null | undefined, ...formats: string[]): Dayjs {
  const times = (formats.length > 0 ? formats : ['HH:mm']).map((format) => dayjs.utc(text, format));
  return times.find((time) => time.isValid()) ?? times[0]!;
}
