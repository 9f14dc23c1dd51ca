import { StyleSheet } from 'react-native';
import { TextInput, type TextInputProps } from '@/common/kit/TextInput';
import { COLOR } from './kit';

/** A multiline input for a note or a reason. */
export function NoteInput({ style, ...props }: TextInputProps) {
  return (
    <TextInput
      multiline
      maxLength={320}
      accessibilityLabel={props.placeholder}
      {...props}
      style={[styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    flexShrink: 0,
    height: 72,
    padding: 12,
    borderRadius: 10,
    textAlignVertical: 'top',
    backgroundColor: COLOR.LIGHT,
  },
});
