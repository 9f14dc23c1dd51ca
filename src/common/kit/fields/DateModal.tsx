import { Calendar, type CalendarProps } from '../Calendar';
import { Layer } from '../Layer';

export interface DateModalProps extends Omit<CalendarProps, 'onChange' | 'style'> {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Called with the selected day as "YYYY-MM-DD". */
  onDateChange: (day: string) => void;
}

/** A calendar in a dialog, which closes when the user has selected a day. */
export function DateModal({ visible, setVisible, onDateChange, ...calendar }: DateModalProps) {
  const close = () => setVisible(false);
  return (
    <Layer visible={visible} backdropOpacity={0.7} onBack={close} onPressOutside={close}>
      <Calendar
        {...calendar}
        onChange={(day) => {
          onDateChange(day);
          close();
        }}
      />
    </Layer>
  );
}
