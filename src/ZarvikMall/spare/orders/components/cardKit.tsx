import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/common/kit/Text';
import { YellowIcon } from '@/common/presets/classic/widgets';
import { COLOR, DARK, MEDIUM, ORANGE } from '@/common/theme/classic';

interface BoxProps {
  onPress?: () => void;
  children?: ReactNode;
}

interface IconProps {
  iconSet: ComponentProps<typeof YellowIcon>['set'];
  iconName: string;
  iconSize?: number;
}

function PressableBox({ onPress, children, style }: BoxProps & { style: ViewStyle[] }) {
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [style, pressed && styles.pressed]}>
      {children}
    </Pressable>
  );
}

export function CardBody(box: BoxProps) {
  return <PressableBox {...box} style={[styles.body, styles.white]} />;
}

export function CardBodyView({ children }: BoxProps) {
  return <View style={styles.body}>{children}</View>;
}

export function CardShadow(box: BoxProps) {
  return <PressableBox {...box} style={[styles.shadow, styles.white, styles.clipped]} />;
}

export function CardHeader({ label, iconSet, iconName, iconSize }: IconProps & { label: [string, string] }) {
  return (
    <View style={styles.header}>
      <YellowIcon set={iconSet} name={iconName} size={iconSize} darkIcon />
      <Text style={styles.title}>
        {label[0]} <Text style={styles.orange}>{label[1]}</Text>
      </Text>
    </View>
  );
}

interface CardRowProps extends IconProps {
  title?: string;
  value?: string;
  minHeight?: number;
  iconMarginTop?: number;
}

export function CardRow({
  title,
  value,
  iconSet,
  iconName,
  iconSize,
  minHeight = 50,
  iconMarginTop = 11,
}: CardRowProps) {
  return (
    <View style={[styles.row, { minHeight }]}>
      <YellowIcon set={iconSet} name={iconName} size={iconSize} containerStyle={{ marginTop: iconMarginTop }} />
      <View style={styles.texts}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {value ? <Text style={[styles.title, styles.value]}>{value}</Text> : null}
      </View>
    </View>
  );
}

export function SizedBox() {
  return <View style={styles.space} />;
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 20, paddingVertical: 10 },
  white: { backgroundColor: 'white' },
  pressed: { backgroundColor: COLOR },
  shadow: { borderRadius: 10, boxShadow: '0 2px 3.84px rgba(0,0,0,0.25)' },
  clipped: { overflow: 'hidden' },
  header: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: MEDIUM,
  },
  title: { fontFamily: 'Rubik-Medium', color: DARK },
  orange: { color: ORANGE },
  row: { flexDirection: 'row', gap: 10 },
  texts: { flex: 1, justifyContent: 'center' },
  value: { fontSize: 12, color: MEDIUM },
  space: { height: 20 },
});
