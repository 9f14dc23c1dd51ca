import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** Today at the time of a text such as "14:30". */
export function parseTime(text: string): Dayjs {
  return dayjs(text, 'HH:mm');
}
