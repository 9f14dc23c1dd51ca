import { StyleSheet, View } from 'react-native';
import { DialogCard } from '../kit/DialogCard';
import { useDialogFocus } from '../kit/useDialogFocus';
import { AboveLayers } from './AboveLayers';
import type { AlertRequest } from './requests';

interface AlertModalProps extends AlertRequest {
  visible: boolean;
  close: () => void;
}

/** A layer of the root and mostly no window of its own: the phone's back button still reaches the screen beneath. */
export function AlertModal({ visible, ...alert }: AlertModalProps) {
  if (!visible) return null;
  return (
    <AboveLayers>
      <OpenAlert {...alert} />
    </AboveLayers>
  );
}

const BAD_NEWS = require('@/assets/zarvikwallet-assets/error.png');
const GOOD_NEWS = require('@/assets/zarvikwallet-assets/success.png');

function OpenAlert({
  title,
  message,
  isGoodNews,
  buttonLabel,
  actionButtons,
  close,
}: Omit<AlertModalProps, 'visible'>) {
  const dialog = useDialogFocus();
  const label = actionButtons?.[0]?.buttonLabel || buttonLabel || 'OK';
  return (
    <View ref={dialog} style={styles.backdrop} accessibilityRole="alert">
      <DialogCard
        picture={isGoodNews ? GOOD_NEWS : BAD_NEWS}
        title={title}
        message={message}
        buttons={[{ label, onPress: close, delay: 0 }]}
      />
    </View>
  );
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
