import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useThrottle } from '@/common/hooks/useThrottle';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { COLOR, FONT } from '@/common/theme/standard';

interface PagerControlsProps {
  page: number;
  /** For each page how near it is to being in view, from 0 to 1. */
  nearness: Animated.AnimatedInterpolation<number>[];
  turnTo: (page: number) => void;
  onDone: () => void;
}

export function PagerControls({ page, nearness, turnTo, onDone }: PagerControlsProps) {
  const isLast = page === nearness.length - 1;
  const done = useThrottle(onDone, 2000);
  return (
    <View style={styles.row}>
      <Control label="PREV" disabled={page === 0} onPress={() => turnTo(page - 1)} />
      <View style={styles.dots}>
        {nearness.map((near, index) => (
          <Animated.View key={index} style={[styles.dot, dotStyle(near)]} />
        ))}
      </View>
      <Control label={isLast ? 'DONE' : 'NEXT'} forward onPress={isLast ? done : () => turnTo(page + 1)} />
    </View>
  );
}

function dotStyle(near: Animated.AnimatedInterpolation<number>) {
  const between = (outputRange: [number, number] | [string, string]) =>
    near.interpolate({ inputRange: [0, 1], outputRange: outputRange as number[] });
  return {
    width: between([10, 20]),
    opacity: between([0.3, 1]),
    backgroundColor: between(['#898C95', COLOR.ORANGE]) as unknown as string,
  };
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
      accessibilityState={{ disabled }}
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
  dots: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { height: 10, borderRadius: 5 },
  control: { minWidth: 76, height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  forward: { justifyContent: 'flex-end' },
  disabled: { opacity: 0.5 },
  label: { fontFamily: FONT.BOLD, color: COLOR.ORANGE },
});
