import { StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { COLOR } from '@/common/theme/standard';

/** The last paragraph of a payment summary, with a link to the service's terms. */
export function TermsNote({ onPress }: { onPress: () => void }) {
  return (
    <Text onPress={onPress} accessibilityRole="link" style={styles.note}>
      Please review the accuracy of the details provided and read our
      <Text style={styles.link}> Terms and Conditions </Text>
      before you proceed with your transaction.
    </Text>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, paddingVertical: 12, fontSize: 12, lineHeight: 18, textAlign: 'center' },
  link: { color: COLOR.ORANGE },
});
