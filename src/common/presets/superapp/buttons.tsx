import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { COLORS, DARK, FONTS } from '@/common/theme/classic';
import { COLOR } from '@/common/theme/standard';
import { ThrottledOpacity } from './touchables';

type PresetProps = Pick<ButtonProps, 'label' | 'onPress' | 'style' | 'delay' | 'labelStyle'>;

export function YellowButton(props: PresetProps) {
  return <Button color={COLORS.YELLOW} labelColor={COLORS.DARK} {...props} />;
}

/** Shown in place of a button whose action isn't available yet. */
export function DisabledButton(props: PresetProps) {
  return <Button color={COLORS.LIGHT} labelColor={COLORS.MEDIUM} {...props} disabled />;
}

/** A yellow button with a black label. Its presses aren't throttled. */
export function BlackButton(props: Pick<ButtonProps, 'label' | 'onPress' | 'style' | 'touchableStyle'>) {
  return <Button color={COLOR.YELLOW} labelColor={COLOR.BLACK} delay={0} {...props} />;
}

interface WhiteButtonProps {
  label: string;
  labelColor?: string;
  description?: string;
  onPress?: () => void;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  borderless?: boolean;
  prefixSet?: keyof typeof ICON_SET;
  prefixName?: string;
  prefixSize?: number;
  prefixColor?: string;
  suffixSet?: keyof typeof ICON_SET;
  suffixName?: string;
  suffixSize?: number;
  suffixColor?: string;
  suffixText?: string;
}

/** A row with a label, and an optional icon or text at each end. */
export function WhiteButton({
  label,
  labelColor = DARK,
  description,
  onPress,
  delay = 2000,
  style,
  labelStyle,
  borderless = false,
  prefixSet,
  prefixName = '',
  prefixSize = 24,
  prefixColor = COLOR.YELLOW,
  suffixSet,
  suffixName = '',
  suffixSize = 24,
  suffixColor = DARK,
  suffixText = '',
}: WhiteButtonProps) {
  return (
    <ThrottledOpacity onPress={onPress} delay={delay}>
      <View style={[styles.row, !borderless && styles.border, style]}>
        {prefixSet && (
          <VectorIcon iconSet={ICON_SET[prefixSet]} name={prefixName} size={prefixSize} color={prefixColor} />
        )}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.label, { color: labelColor }, labelStyle]}>
            {label}
          </Text>
          {description ? (
            <Text numberOfLines={1} style={styles.description}>
              {description}
            </Text>
          ) : null}
        </View>
        {suffixSet && (
          <VectorIcon iconSet={ICON_SET[suffixSet]} name={suffixName} size={suffixSize} color={suffixColor} />
        )}
        {suffixText ? <Text style={styles.suffix}>{suffixText}</Text> : null}
      </View>
    </ThrottledOpacity>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  border: { borderWidth: 1, borderColor: COLORS.LIGHT, borderRadius: 10, backgroundColor: COLORS.WHITE },
  texts: { flex: 1 },
  label: { fontFamily: FONTS.REGULAR, fontSize: 14 },
  description: { fontSize: 12, color: COLORS.MEDIUM, marginTop: 2 },
  suffix: { color: COLORS.MEDIUM },
});
