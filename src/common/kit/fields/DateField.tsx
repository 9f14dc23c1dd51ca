import { type ReactNode, useState } from 'react';
import { manilaTime } from '@/utils/manilaTime';
import { DateModal, type DateModalProps } from './DateModal';
import type { FieldFrameProps } from './FieldFrame';
import { PickerField } from './PickerField';

export interface DateFieldProps
  extends FieldFrameProps,
    Pick<DateModalProps, 'minDate' | 'maxDate' | 'precision' | 'initialView'> {
  /** The selected day as "YYYY-MM-DD", if there is one. */
  selectedValue?: string | null;
  onSelectedValue: (day: string) => void;
  dateFormat?: string;
  placeholder?: string;
  icon?: ReactNode;
}

/** A field in which the user selects a day or month of a calendar. */
export function DateField({
  selectedValue,
  onSelectedValue,
  dateFormat = 'MM/DD/YYYY',
  placeholder = 'mm/dd/yyyy',
  minDate,
  maxDate,
  precision,
  initialView,
  ...field
}: DateFieldProps) {
  const [open, setOpen] = useState(false);
  const formattedDate = selectedValue ? manilaTime(selectedValue).format(dateFormat) : '';
  return (
    <PickerField {...field} value={formattedDate} placeholder={placeholder} onPress={() => setOpen(true)}>
      <DateModal
        visible={open}
        setVisible={setOpen}
        value={selectedValue}
        onDateChange={onSelectedValue}
        {...{ minDate, maxDate, precision, initialView }}
      />
    </PickerField>
  );
}
