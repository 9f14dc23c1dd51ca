import { StyleSheet, View } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';
import { Button } from './Button';
import { ProcessingAnimation } from './ProcessingAnimation';
import { Text } from './Text';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

interface ProcessingCardProps {
  label: string;
  /** Adds a "Don't Wait" button, which calls this. */
  onLeave?: () => void;
}

/** A card with an animation, which tells the user to wait. */
export function ProcessingCard({ label, onLeave }: ProcessingCardProps) {
  return (
    <View style={styles.card}>
      <View
        style={styles.progress}
        accessibilityRole="progressbar"
        accessibilityLabel={label}
        accessibilityLiveRegion="polite"
      >
        <ProcessingAnimation />
        <Text style={styles.label}>{label}</Text>
      </View>
      {onLeave && <Button kind="text" height={44} label="Don't Wait" onPress={onLeave} />}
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
  progress: { gap: 16, alignItems: 'center' },
  label: { fontFamily: FONT_FAMILY.SEMI_BOLD, fontSize: FONT_SIZE.L, color: COLOR.ORANGE, textAlign: 'center' },
});
