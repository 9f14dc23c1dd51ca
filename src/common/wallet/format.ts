import type { ConfigType } from 'dayjs';
import { toPlainWords } from '@/utils/inputFilters';
import { manilaNow, manilaTime } from '@/utils/manilaTime';

export {
  currencyCode,
  formatAmount,
  maskLeftZero as MaskLeftZero,
  numberFormat,
  numberFormatInteger,
} from '@/utils/amounts';
export { maxLengthRegex, numericRegex } from '@/utils/inputFilters';
export { maskedMobileNo } from '../contacts/mobileNumber';

/** A short form for a range of fees: 12345 as "12.345K", 1000000 as "1M". Negative amounts never use "M". */
export function numFormatter(amount: number): string {
  const inUnits = (size: number) => String(Number((amount / size).toFixed(5)));
  if (amount >= 1_000_000) return `${inUnits(1_000_000)}M`;
  if (Math.abs(amount) >= 10_000) return `${inUnits(1000)}K`;
  return String(amount).replace(/\d(?=(\d{3})+(\.|$))/, '$&,');
}

export const FormatTextUtility = {
  removeSpecialCharacters: (text: string) => toPlainWords(text, '.'),
  escapeHtml: (text: string) => text.replace(/[&<>"']/g, (character) => ENTITIES[character]!),
};

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#039;' };

/** Whether two times are on the same day in Manila. */
export function sameDay(first: ConfigType, second: ConfigType): boolean {
  return manilaTime(first).isSame(manilaTime(second), 'day');
}

/** "Today", "Yesterday" or the date, by the calendar in Manila. */
export function dayTitle(time: ConfigType): string {
  const now = manilaNow();
  if (sameDay(time, now.subtract(1, 'day'))) return 'Yesterday';
  if (sameDay(time, now)) return 'Today';
  return manilaTime(time).format('MMM D, YYYY');
}

interface HeaderDateTitle {
  refDate: ConfigType;
  data?: readonly { node: { createdAt: string } }[];
  index: number;
}

/**
 * The day headings above and below the row at `index`. The list shows the latest transactions first. A row has a
 * heading below it if the next one is from another day, and only the first row has one above it.
 */
export function getHeaderDateTitle({ refDate, data, index }: HeaderDateTitle) {
  if (!data) return { upperText: '', lowerText: '' };
  const next = data[index + 1]?.node.createdAt;
  return {
    upperText: index === 0 ? dayTitle(refDate) : '',
    lowerText: next && !sameDay(refDate, next) ? dayTitle(next) : '',
  };
}

/** A note on when the recipient can collect cash from a provider. */
export function pendingCashOutNote(providerKey: string): { note1: string; note2: string } {
  if (providerKey === 'bdo') {
    return {
      note1: 'Remittances can be claimed as late as 08:30 PM including weekends and selected holidays.',
      note2: '',
    };
  }
  return {
    note1: 'All transactions made before 01:00 PM will be processed within the day.',
    note2: 'All transactions after 01:00 PM will be processed the next banking day.',
  };
}

export const pesonetPolicy = [
  'Same banking day transfer if made between 8:00 AM - 3:00 PM (funds to be credited real-time).',
  'Next banking day transfer if made 3:01 PM onwards (funds to be credited by 11:00 PM).',
  'Banking is from Monday to Friday, excluding holidays. Please take note that transactions during weekends can be ' +
    'credited by Tuesday due to batch processing. Transactions made during holidays will be processed the next ' +
    'banking day.',
].join('\n\n');
