import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { currencyCode, numberFormat } from '@/utils/amounts';
import { numericRegex } from '@/utils/inputFilters';
import { Text } from '../../Text';
import { TextInput, type TextInputProps } from '../../TextInput';
import { SUPER_APP_THEME } from '../../theme/superApp';
import { FieldFrame, type FieldFrameProps, fieldBox } from './FieldFrame';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

export interface CustomTextInputProps extends Omit<TextInputProps, 'style'>, FieldFrameProps {
  /** Stands in the field, before what is typed. */
  prefix?: ReactNode;
  /** Shows in the place of what was typed. */
  cover?: string;
}

export function CustomTextInput({
  label,
  information,
  errorMessage,
  style,
  prefix,
  cover,
  returnKeyType = 'done',
  ...input
}: CustomTextInputProps) {
  return (
    <FieldFrame label={label} information={information} errorMessage={errorMessage} style={style}>
      <View style={fieldBox(errorMessage)}>
        {prefix ? (
          <View style={styles.prefix}>
            <Text style={styles.prefixText}>{prefix}</Text>
          </View>
        ) : null}
        <View style={styles.typing}>
          <TextInput
            accessibilityLabel={label}
            returnKeyType={returnKeyType}
            {...input}
            style={[styles.input, cover ? styles.covered : null]}
          />
          {cover ? (
            <Text aria-hidden style={styles.cover}>
              {cover}
            </Text>
          ) : null}
        </View>
      </View>
    </FieldFrame>
  );
}

type TypedProps = Omit<CustomTextInputProps, 'prefix' | 'cover' | 'keyboardType' | 'value' | 'onChangeText'> & {
  value: string;
  /** Gets only what the field accepts. */
  onChangeText: (text: string) => void;
};

/** A peso amount. While nobody types, it is written out with commas and centavos. */
export function CustomAmountInput({ value, onChangeText, maxLength = 9, onFocus, onBlur, ...input }: TypedProps) {
  const [focused, setFocused] = useState(false);
  const accepted = new RegExp(`^\\d{0,${maxLength}}(\\.\\d{0,2})?$`);

  function change(text: string) {
    const amount = text.replace(/[^0-9.]/g, '');
    if (accepted.test(amount)) onChangeText(amount.startsWith('.') ? '0.' : amount);
  }

  return (
    <CustomTextInput
      {...input}
      prefix={currencyCode}
      keyboardType="decimal-pad"
      value={value}
      cover={focused || value === '' ? undefined : numberFormat(value)}
      onChangeText={change}
      maxLength={maxLength}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}

const MOBILE_DIGITS = 10;

/** The ten digits after "+63". They can only begin with 9. */
export function MobileNumberInput({ onChangeText, ...input }: TypedProps) {
  function change(text: string) {
    const digits = numericRegex(text);
    if (digits.length <= MOBILE_DIGITS) onChangeText(text !== '' && text[0] !== '9' ? '9' : digits);
  }
  return (
    <CustomTextInput
      maxLength={MOBILE_DIGITS}
      {...input}
      prefix="+63"
      keyboardType="number-pad"
      onChangeText={change}
    />
  );
}

const styles = StyleSheet.create({
  prefix: { paddingHorizontal: 14, borderRightWidth: 1, borderRightColor: COLOR.MEDIUM },
  prefixText: { fontFamily: FONT_FAMILY.BOLD, fontSize: FONT_SIZE.L },
  typing: { flex: 1, justifyContent: 'center' },
  input: { width: '100%', height: 48, paddingHorizontal: 14, paddingVertical: 0, fontSize: FONT_SIZE.L },
  covered: { color: 'transparent' },
  cover: { position: 'absolute', left: 14, fontSize: FONT_SIZE.L, pointerEvents: 'none' },
});
