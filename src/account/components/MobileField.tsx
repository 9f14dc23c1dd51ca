import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { Field, type FieldProps } from './Field';

/** The digits of a mobile number behind the country code. */
export const MOBILE_LENGTH = 10;

/** Takes the ten digits that follow "+63". People are used to a leading 0, so a first one is dropped. */
export function MobileField({ onChangeText, ...props }: FieldProps) {
  function change(text: string) {
    if (text === '0') onChangeText?.('');
    else if (text.length <= MOBILE_LENGTH) onChangeText?.(text);
  }
  return (
    <Field
      keyboardType="number-pad"
      autoComplete="tel-national"
      returnKeyType="done"
      {...props}
      onChangeText={change}
      before={
        <View style={styles.prefix}>
          <Text style={styles.code}>+63</Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  prefix: { borderRightWidth: 1, borderColor: COLOR.MEDIUM, paddingRight: 12, marginRight: 12 },
  code: { fontFamily: FONT.SEMI_BOLD, fontSize: FONT_SIZE.L },
});
