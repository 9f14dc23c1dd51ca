import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { Layer } from '../Layer';
import { Text } from '../Text';
import { ICON_SET, VectorIcon } from '../VectorIcon';
import type { FieldFrameProps } from './FieldFrame';
import { PickerField } from './PickerField';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

interface MonthLimits {
  /** The first month that can be chosen, as its first day. */
  minDate?: string;
  isMinDateToday?: boolean;
}

interface CustomDateInputProps extends FieldFrameProps, MonthLimits {
  /** The first day of the chosen month, such as "2026-05-01"; empty while there is none. */
  selectedValue: string;
  onSelectedValue: (month: string) => void;
  placeholder?: string;
}

/** A field for a month of a year. */
export function CustomDateInput({
  selectedValue,
  onSelectedValue,
  minDate,
  isMinDateToday,
  placeholder = 'mm yyyy',
  ...field
}: CustomDateInputProps) {
  const [open, setOpen] = useState(false);
  const shown = selectedValue && dayjs(selectedValue).format('MM/YYYY');
  return (
    <PickerField {...field} value={shown} placeholder={placeholder} onPress={() => setOpen(true)}>
      <Layer visible={open} dim={0.7} onBack={() => setOpen(false)} onPressOutside={() => setOpen(false)}>
        <MonthCard
          value={selectedValue}
          first={minDate || (isMinDateToday ? dayjs().format('YYYY-MM-01') : '')}
          onChoose={(month) => {
            onSelectedValue(month);
            setOpen(false);
          }}
        />
      </Layer>
    </PickerField>
  );
}

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

interface MonthCardProps {
  value: string;
  first: string;
  onChoose: (month: string) => void;
}

function MonthCard({ value, first, onChoose }: MonthCardProps) {
  const [year, setYear] = useState(() => dayjs(value || first || undefined).year());
  const isFirstYear = first !== '' && year <= dayjs(first).year();
  return (
    <View style={styles.card}>
      <View style={styles.years}>
        <YearStep name="chevron-left" label="Previous year" disabled={isFirstYear} onPress={() => setYear(year - 1)} />
        <Text accessibilityRole="header" style={styles.year}>
          {year}
        </Text>
        <YearStep name="chevron-right" label="Next year" onPress={() => setYear(year + 1)} />
      </View>
      <View style={styles.months}>
        {MONTHS.map((name, index) => {
          const month = `${year}-${String(index + 1).padStart(2, '0')}-01`;
          const isChosen = month === value;
          const disabled = month < first;
          return (
            <Pressable
              key={name}
              disabled={disabled}
              onPress={() => onChoose(month)}
              accessibilityRole="button"
              accessibilityLabel={`${name} ${year}`}
              accessibilityState={{ selected: isChosen, disabled }}
              style={[styles.month, isChosen && styles.chosen]}
            >
              <Text style={[styles.monthText, disabled && styles.closed, isChosen && styles.chosenText]}>{name}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

interface YearStepProps {
  name: 'chevron-left' | 'chevron-right';
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

function YearStep({ name, label, disabled, onPress }: YearStepProps) {
  return (
    <VectorIcon
      iconSet={ICON_SET.FontAwesome5}
      name={name}
      color={disabled ? COLOR.MEDIUM : COLOR.ORANGE}
      onPress={disabled ? undefined : onPress}
      accessibilityLabel={label}
    />
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 320, padding: 16, backgroundColor: COLOR.WHITE, borderRadius: 16 },
  years: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  year: { fontFamily: FONT_FAMILY.BOLD, fontSize: FONT_SIZE.XL },
  months: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  month: { width: '33.33%', height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  monthText: { fontSize: FONT_SIZE.L },
  chosen: { backgroundColor: COLOR.ORANGE },
  chosenText: { fontFamily: FONT_FAMILY.BOLD, color: COLOR.WHITE },
  closed: { color: COLOR.MEDIUM },
});
