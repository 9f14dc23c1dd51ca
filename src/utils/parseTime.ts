import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** Reads a time on the phone's clock. Without a day in the text, such as "14:30", it is today's. */
export function parseTime(text: string | null | undefined, format: string | string[] = 'HH:mm'): Dayjs {
  return dayjs(text, format);
}
