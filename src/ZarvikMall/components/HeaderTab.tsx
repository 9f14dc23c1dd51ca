import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useThrottle } from '@/common/hooks/useThrottle';
import { Text } from '@/common/kit/Text';
import { TAB_ROLE } from '@/common/kit/tabRole';
import { COLOR } from '@/common/theme/standard';
import { HeaderBack, HeaderTitle } from './headers';

const PILLS = ['All', 'Confirmed', 'To Ship', 'To Receive', 'Delivered', 'Cancelled'];
const PILL_WIDTH = 80;

interface HeaderTabProps {
  index?: number;
  onTabChange?: (index: number) => void;
  onBack?: () => void;
}

/** The title "Activities", with a pill for each status of an order below it. */
export function HeaderTab({ index = 0, onTabChange, onBack }: HeaderTabProps) {
  const { top } = useSafeAreaInsets();
  const [selected, setSelected] = useState(index);
  const pillList = useRef<ScrollView>(null);
  useEffect(() => {
    pillList.current?.scrollTo({ x: PILL_WIDTH * index });
  }, [index]);

  function select(pill: number) {
    setSelected(pill);
    onTabChange?.(pill);
  }

  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <View style={styles.bar}>
        <HeaderBack onBack={onBack} />
        <HeaderTitle label={['Activities', '']} />
        <View style={styles.backButtonSpacer} />
      </View>
      <ScrollView
        ref={pillList}
        horizontal
        accessibilityRole="tablist"
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => pillList.current?.scrollTo({ x: PILL_WIDTH * index, animated: false })}
        contentContainerStyle={styles.pillList}
      >
        {PILLS.map((label, pill) => (
          <Pill key={label} label={label} isSelected={pill === selected} onPress={() => select(pill)} />
        ))}
      </ScrollView>
    </View>
  );
}

function Pill({ label, isSelected, onPress }: { label: string; isSelected: boolean; onPress: () => void }) {
  return (
    <Pressable
      onPress={useThrottle(onPress, 1000)}
      accessibilityRole={TAB_ROLE}
      aria-selected={isSelected}
      style={styles.pillArea}
    >
      <View style={[styles.pill, isSelected && styles.selected]}>
        <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: COLOR.WHITE },
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // As wide as the back button, so that the title is centered.
  backButtonSpacer: { width: 44 },
  pillList: { paddingHorizontal: 12 },
  pillArea: { width: PILL_WIDTH, height: 50, justifyContent: 'center', paddingHorizontal: 3 },
  pill: { height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: COLOR.LIGHT },
  selected: { backgroundColor: COLOR.ORANGE },
  label: { fontSize: 11, color: COLOR.ORANGE },
  selectedLabel: { fontWeight: '600', color: COLOR.WHITE },
});
