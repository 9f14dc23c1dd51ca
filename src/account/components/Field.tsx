import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/Text';
import { TextInput, type TextInputProps } from '@/common/TextInput';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';

export interface FieldProps extends TextInputProps {
  /** Above the field. */
  label?: string;
  /** Grey, behind the label. */
  note?: string;
  /** What the field stands on: on a white page it has a grey frame. */
  on?: 'picture' | 'page';
  before?: ReactNode;
  after?: ReactNode;
  /** Shown in red under the field. Its line is kept free while it is `false`, so that nothing moves. */
  error?: string | false;
  /** Gives the field a red frame. */
  wrong?: boolean;
  /** Stays orange instead of red for as long as somebody types. */
  patient?: boolean;
}

export function Field({
  label,
  note,
  on = 'picture',
  before,
  after,
  error,
  wrong = Boolean(error),
  patient = false,
  onFocus,
  onBlur,
  ...input
}: FieldProps) {
  const [focused, setFocused] = useState(false);
  const fixed = input.editable === false;
  return (
    <View>
      {label && (
        <Text style={styles.label}>
          {label}
          {note && <Text style={styles.note}> {note}</Text>}
        </Text>
      )}
      <View
        style={[
          styles.row,
          on === 'page' && styles.onPage,
          fixed && styles.fixed,
          focused && !fixed && styles.focused,
          wrong && !(patient && focused) && styles.wrong,
        ]}
      >
        {before}
        <TextInput
          accessibilityLabel={label ?? input.placeholder}
          {...input}
          style={[styles.input, fixed && styles.fixedText]}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        />
        {after}
      </View>
      {error !== undefined && (
        <Text style={styles.error} accessibilityLiveRegion="polite">
          {error || ' '}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: FONT.SEMI_BOLD, marginBottom: 6 },
  note: { fontFamily: FONT.REGULAR, color: COLOR.GRAY },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.WHITE,
    paddingHorizontal: 16,
  },
  onPage: { borderColor: COLOR.MEDIUM },
  fixed: { borderColor: COLOR.LIGHT, backgroundColor: COLOR.LIGHT },
  focused: { borderColor: COLOR.ORANGE },
  wrong: { borderColor: COLOR.RED },
  // The frame already shows where the focus is.
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: FONT_SIZE.L, boxShadow: 'none' },
  fixedText: { color: COLOR.DARK },
  error: { color: COLOR.RED, marginTop: 4, marginBottom: 12, marginLeft: 4 },
});
