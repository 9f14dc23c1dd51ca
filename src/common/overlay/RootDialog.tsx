import { Pressable, StyleSheet } from 'react-native';
import { useFingerCover } from '../kit/DoubleTapGuard';
import { useNewestWindow, useOpenLayer } from '../kit/openLayers';
import { useDialogFocus } from '../kit/useDialogFocus';
import { WindowLayer, type WindowLayerProps } from '../kit/WindowLayer';
import { useKeyboardEdge } from '../navigation/LowerEdge';

interface RootDialogProps extends WindowLayerProps {
  /** How dark the app behind becomes, from 0 to 1. */
  dim: number;
  /** For a press anywhere but on a button. */
  onPress?: () => void;
}

/**
 * A dialog that the root draws over the app without a window of its own. While a dialog or a sheet is open, which have
 * windows, it gets one as well, above the newest of them: it would lie beneath them otherwise.
 */
export function RootDialog({ onBack, ...surface }: RootDialogProps) {
  const newest = useNewestWindow();
  useFingerCover(true);
  useOpenLayer(true, false);
  if (!newest) return <Surface {...surface} />;
  return (
    <WindowLayer key={newest} onBack={onBack}>
      <Surface {...surface} />
    </WindowLayer>
  );
}

function Surface({ dim, onPress, children }: RootDialogProps) {
  const dialog = useDialogFocus();
  const keyboard = useKeyboardEdge();
  return (
    <Pressable
      ref={dialog}
      style={[styles.surface, { backgroundColor: `rgba(0,0,0,${dim})`, paddingBottom: MARGIN + keyboard }]}
      onPress={onPress}
      accessible={false}
      accessibilityRole="alert"
      focusable={false}
    >
      {children}
    </Pressable>
  );
}

const MARGIN = 20;

const styles = StyleSheet.create({
  surface: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    padding: MARGIN,
  },
});
