import { DateField, type DateFieldProps } from '@/common/kit/fields/DateField';
import { manilaNow } from '@/utils/manilaTime';

/** A field for a month. Its value is the first day of that month. */
export function CustomDateInput({ minDate, isMinDateToday, ...field }: DateFieldProps & { isMinDateToday?: boolean }) {
  const firstMonth = minDate || (isMinDateToday ? manilaNow().format('YYYY-MM-01') : undefined);
  return <DateField precision="month" dateFormat="MM/YYYY" placeholder="mm yyyy" minDate={firstMonth} {...field} />;
}
