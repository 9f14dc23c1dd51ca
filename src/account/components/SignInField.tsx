import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/Text';
import { TextInput } from '@/common/TextInput';
import { COLOR, FONT_SIZE } from '@/common/theme/standard';

interface SignInFieldProps extends ComponentProps<typeof TextInput> {
  before?: ReactNode;
  after?: ReactNode;
  /** Shown in red under the field, which gets a red frame. */
  error?: string | false;
}

export function SignInField({ before, after, error, ...input }: SignInFieldProps) {
  return (
    <>
      <View style={[styles.row, error ? styles.wrong : null]}>
        {before}
        <TextInput style={styles.input} placeholderTextColor={COLOR.GRAY} {...input} />
        {after}
      </View>
      <Text style={styles.error} accessibilityLiveRegion="polite">
        {error || ' '}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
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
  wrong: { borderColor: COLOR.RED },
  input: { flex: 1, height: '100%', fontSize: FONT_SIZE.L },
  error: { color: COLOR.RED, marginTop: 4, marginBottom: 12, marginLeft: 4 },
});
