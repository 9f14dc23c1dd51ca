import { StyleSheet, View } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';
import { ProcessingAnimation } from './ProcessingAnimation';
import { Text } from './Text';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

export function ProcessingCard({ label }: { label: string }) {
  return (
    <View
      style={styles.card}
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      accessibilityLiveRegion="polite"
    >
      <ProcessingAnimation />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minWidth: 160,
    maxWidth: 280,
    padding: 24,
    gap: 16,
    alignItems: 'center',
    backgroundColor: COLOR.WHITE,
    borderRadius: 20,
  },
  label: { fontFamily: FONT_FAMILY.SEMI_BOLD, fontSize: FONT_SIZE.L, color: COLOR.ORANGE, textAlign: 'center' },
});
