import type { Ref } from 'react';
import {
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  Platform,
  StyleSheet,
} from 'react-native';
import { useFocus } from '../hooks/useFocus';
import { COLOR, FONT, FONT_SIZE } from '../theme/standard';
import { fontFace } from './fontFace';
import { lastActivity } from './lastActivity';

/** What a ref to a text field gives: `focus()`, `blur()`, `clear()`. */
export type TextInputHandle = NativeTextInput;

export interface TextInputProps extends NativeTextInputProps {
  ref?: Ref<TextInputHandle>;
}

/**
 * Every text field of the app. The browser's blue frame gives way to a yellow line under the focused field. Blanks
 * around an e-mail address, or a code in capitals, are left out: keyboards and the clipboard bring them along.
 */
export function TextInput({ style, onFocus, onBlur, onChangeText, ...props }: TextInputProps) {
  const isOneWord = props.keyboardType === 'email-address' || props.autoCapitalize === 'characters';
  const [focused, handlers] = useFocus({ onFocus, onBlur });
  const own = StyleSheet.flatten(style) ?? {};

  function change(text: string) {
    lastActivity.set(Date.now());
    onChangeText?.(isOneWord ? text.trim() : text);
  }

  return (
    <NativeTextInput
      allowFontScaling={false}
      placeholderTextColor={COLOR.GRAY}
      selectionColor={COLOR.ORANGE}
      {...props}
      {...handlers}
      onChangeText={change}
      style={[
        styles.input,
        Platform.OS === 'web' && styles.noOutline,
        Platform.OS === 'web' && focused && styles.focused,
        own,
        fontFace(own.fontFamily ?? FONT.REGULAR, own.fontWeight, own.fontStyle),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  input: { fontSize: FONT_SIZE.M, color: COLOR.BLACK },
  // The browser's own frame has a style that the type of phone styles doesn't know.
  noOutline: { outlineStyle: 'none' as 'solid' },
  focused: { boxShadow: `inset 0 -2px 0 ${COLOR.YELLOW}` },
});
