import { Platform, StyleSheet, View } from 'react-native';
import { DialogCard } from '../parts/DialogCard';
import { WindowLayer } from '../parts/WindowLayer';
import type { AlertRequest } from './AlertProvider';

interface AlertModalProps extends AlertRequest {
  visible: boolean;
  close: () => void;
}

export function AlertModal({ visible, title, message, buttonLabel, actionButtons, close }: AlertModalProps) {
  if (!visible) return null;
  const label = actionButtons?.[0]?.buttonLabel || buttonLabel || 'OK';
  const box = (
    <View style={styles.backdrop} accessibilityRole="alert">
      <DialogCard
        picture={require('@/assets/zarvikwallet-assets/error.png')}
        title={title}
        message={message}
        buttons={[{ label, onPress: close, delay: 0 }]}
      />
    </View>
  );
  // Android's back button belongs to the screen beneath, and a window of its own would take it.
  return Platform.OS === 'android' ? box : <WindowLayer>{box}</WindowLayer>;
}

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
