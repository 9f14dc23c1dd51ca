import { Pressable, StyleSheet, View } from 'react-native';
import { useThrottle } from '@/common/hooks/useThrottle';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { PageDots, type Paging } from '@/common/kit/ZoomingPages';
import { COLOR, FONT } from '@/common/theme/standard';

export function PagerControls({ paging, onDone }: { paging: Paging; onDone: () => void }) {
  const { page, isLast, scrollToPage } = paging;
  const finish = useThrottle(onDone, 2000);
  return (
    <View style={styles.row}>
      <Control label="PREV" disabled={page === 0} onPress={() => scrollToPage(page - 1)} />
      <PageDots paging={paging} inactiveColor="#898C95" style={styles.dots} />
      <Control label={isLast ? 'DONE' : 'NEXT'} forward onPress={isLast ? finish : () => scrollToPage(page + 1)} />
    </View>
  );
}

interface ControlProps {
  label: string;
  forward?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function Control({ label, forward = false, disabled = false, onPress }: ControlProps) {
  const arrow = (
    <VectorIcon
      iconSet={ICON_SET.FontAwesome5}
      name={forward ? 'arrow-right' : 'arrow-left'}
      size={13}
      color={COLOR.ORANGE}
    />
  );
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      accessibilityRole="button"
      accessibilityLabel={label}
      style={[styles.control, forward && styles.forward, disabled && styles.disabled]}
    >
      {!forward && arrow}
      <Text style={styles.label}>{label}</Text>
      {forward && arrow}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  dots: { flex: 1 },
  control: { minWidth: 76, height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  forward: { justifyContent: 'flex-end' },
  disabled: { opacity: 0.5 },
  label: { fontFamily: FONT.BOLD, color: COLOR.ORANGE },
});
