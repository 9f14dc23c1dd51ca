import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';

export function HelpLink({ onPress }: { onPress: () => void }) {
  return (
    <Pressable onPress={onPress} accessibilityRole="link" style={styles.link}>
      <Text style={styles.text}>Help Center</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, marginTop: 8 },
  text: {
    fontFamily: FONT.SEMI_BOLD,
    fontSize: FONT_SIZE.L,
    color: COLOR.ORANGE,
    textDecorationLine: 'underline',
  },
});
