import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { COLOR } from '@/common/theme/standard';
import { DropDown } from '@/delivery/components/DropDown';
import { ORDER_TYPE } from '@/delivery/model/delivery';
import { ANYTIME, HALF_HOURS, upcomingDays } from '@/delivery/model/schedule';
import { manilaNow, manilaToday } from '@/utils/manilaTime';
import { OPTION_ROW, OptionBox } from './OptionBox';

interface ScheduleRecord {
  orderType: number;
  /** "YYYY-MM-DD HH:mm:ss"; null for as soon as possible. */
  scheduledFrom: string | null;
  scheduledTo: string | null;
}

interface TimeWindow {
  day: string;
  from: string;
  to: string;
}

const WHOLE_DAY = { from: '00:00:00', to: ANYTIME.value };

/** For today, this is always the whole day, because some of the given times may have passed. */
const timeWindowOn = (day: string, times: Omit<TimeWindow, 'day'>): TimeWindow => ({
  ...(day === manilaToday() ? WHOLE_DAY : times),
  day,
});

function timeWindowOf({ orderType, scheduledFrom, scheduledTo }: ScheduleRecord): TimeWindow {
  if (orderType !== ORDER_TYPE.scheduled || !scheduledFrom || !scheduledTo)
    return timeWindowOn(manilaToday(), WHOLE_DAY);
  return timeWindowOn(scheduledFrom.slice(0, 10), { from: scheduledFrom.slice(11), to: scheduledTo.slice(11) });
}

interface SchedulePickerProps {
  initialData: ScheduleRecord;
  onScheduleChange: (schedule: ScheduleRecord) => void;
}

export function SchedulePicker({ initialData, onScheduleChange }: SchedulePickerProps) {
  const [orderType, setOrderType] = useState(initialData.orderType);
  const [times, setTimes] = useState(() => timeWindowOf(initialData));
  const isAsap = orderType !== ORDER_TYPE.scheduled;
  const scheduledFrom = isAsap ? null : `${times.day} ${times.from}`;
  const scheduledTo = isAsap ? null : `${times.day} ${times.to}`;

  const report = useEffectEvent(onScheduleChange);
  useEffect(() => void report({ orderType, scheduledFrom, scheduledTo }), [orderType, scheduledFrom, scheduledTo]);

  function chooseAsap() {
    setOrderType(ORDER_TYPE.asap);
    setTimes(timeWindowOn(manilaToday(), WHOLE_DAY));
  }

  return (
    <View style={styles.picker}>
      <View style={OPTION_ROW}>
        <OptionBox icon="running" label={'As Soon\nAs Possible'} chosen={isAsap} onPress={chooseAsap} />
        <OptionBox icon="clock" label="Scheduled" chosen={!isAsap} onPress={() => setOrderType(ORDER_TYPE.scheduled)} />
      </View>
      <Text style={styles.hint}>
        {isAsap ? 'We will get you a rider ka-zarvik.' : 'We will arrive within your scheduled time.'}
      </Text>
      {!isAsap && <ScheduleTimePickers times={times} onChange={setTimes} />}
    </View>
  );
}

function ScheduleTimePickers({ times, onChange }: { times: TimeWindow; onChange: (times: TimeWindow) => void }) {
  const [openList, setOpenList] = useState<keyof TimeWindow>();
  const currentMinute = manilaNow().format('HH:mm:00');
  const slots = times.day === manilaToday() ? HALF_HOURS.filter(({ value }) => value >= currentMinute) : HALF_HOURS;
  const dropDownProps = (part: keyof TimeWindow) => ({
    value: times[part],
    open: openList === part,
    setOpen: (isOpen: boolean) => setOpenList(isOpen ? part : undefined),
  });

  return (
    <>
      <DropDown
        label="Day"
        choices={upcomingDays()}
        onChange={(day) => onChange(timeWindowOn(day, times))}
        {...dropDownProps('day')}
      />
      <View style={OPTION_ROW}>
        {(['from', 'to'] as const).map((end) => (
          <View key={end} style={styles.half}>
            <DropDown
              label={end === 'from' ? 'FROM' : 'TO'}
              placeholder={ANYTIME.label}
              choices={[{ ...ANYTIME, value: WHOLE_DAY[end] }, ...slots]}
              onChange={(time) => onChange({ ...times, [end]: time })}
              {...dropDownProps(end)}
            />
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 12 },
  hint: { fontSize: 12, color: COLOR.DARK },
  half: { flex: 1 },
});
