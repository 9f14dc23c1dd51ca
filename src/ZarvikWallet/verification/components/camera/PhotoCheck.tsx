import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreviousNextButton } from '@/common/presets/wallet/buttons';

interface PhotoCheckProps {
  onRetake: () => void;
  onConfirm: () => void;
  /** The cropper with the photo. */
  children: ReactNode;
}

export function PhotoCheck({ onRetake, onConfirm, children }: PhotoCheckProps) {
  return (
    <>
      <View style={styles.cropArea}>{children}</View>
      <PreviousNextButton
        hasShadow
        label="Retake"
        labelTwo="Confirm"
        onPressPrevious={onRetake}
        onPressNext={onConfirm}
      />
    </>
  );
}

const styles = StyleSheet.create({
  cropArea: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#333333', overflow: 'hidden' },
});
