import { StyleSheet, View } from 'react-native';
import {
  type DayLimits,
  dayOf,
  daysInMonth,
  FIRST_DAY,
  LAST_DAY,
  MONTH_NAMES,
  partsOf,
  range,
  withinLimits,
} from '../../kit/calendarDays';
import { Wheel } from '../../kit/Wheel';

interface DateWheelProps extends DayLimits {
  /** As "YYYY-MM-DD". */
  value: string;
  onChange: (day: string) => void;
}

/** Month, day and year side by side. A wheel that is turned beyond a limit comes back to it. */
export function DateWheel({ value, onChange, minDate = FIRST_DAY, maxDate = LAST_DAY }: DateWheelProps) {
  const [year, month, day] = partsOf(value);
  const [firstYear] = partsOf(minDate);
  const turn = (...parts: Parameters<typeof dayOf>) => onChange(withinLimits(dayOf(...parts), { minDate, maxDate }));
  const size = { rows: 5, rowHeight: 40 };
  return (
    <View style={styles.wheels}>
      <Wheel
        {...size}
        accessibilityLabel="Month"
        labels={MONTH_NAMES}
        index={month - 1}
        onChange={(row) => turn(year, row + 1, day)}
        style={styles.wide}
      />
      <Wheel
        {...size}
        accessibilityLabel="Day"
        labels={range(1, daysInMonth(year, month)).map(String)}
        index={day - 1}
        onChange={(row) => turn(year, month, row + 1)}
        style={styles.narrow}
      />
      <Wheel
        {...size}
        accessibilityLabel="Year"
        labels={range(firstYear, partsOf(maxDate)[0]).map(String)}
        index={year - firstYear}
        onChange={(row) => turn(firstYear + row, month, day)}
        style={styles.narrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: 8 },
  wide: { flex: 3 },
  narrow: { flex: 2 },
});
