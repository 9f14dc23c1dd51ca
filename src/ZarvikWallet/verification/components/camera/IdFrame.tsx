import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import type { Placement } from '@/ZarvikWallet/verification/model/pictures';
import { FrameTitle } from './cameraOverlays';

export function useIdFrameSize() {
  const { width, height } = useWindowDimensions();
  return { width: width * 0.9, height: height * 0.3 };
}

const CORNERS: ViewStyle[] = [
  { top: -3, left: -3, borderTopWidth: 4, borderLeftWidth: 4 },
  { top: -3, right: -3, borderTopWidth: 4, borderRightWidth: 4 },
  { bottom: -3, left: -3, borderBottomWidth: 4, borderLeftWidth: 4 },
  { bottom: -3, right: -3, borderBottomWidth: 4, borderRightWidth: 4 },
];

interface IdFrameProps {
  placement: Placement;
  style?: ViewStyle;
  children: ReactNode;
}

export function IdFrame({ placement, style, children }: IdFrameProps) {
  return (
    <View style={[styles.frame, useIdFrameSize(), style]}>
      <FrameTitle>{placement === 'front' ? 'Front of ID' : 'Back of ID'}</FrameTitle>
      {children}
      {CORNERS.map((corner, index) => (
        <View key={index} style={[styles.corner, corner]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderColor: COLOR.ORANGE },
  corner: { position: 'absolute', width: 28, height: 28, borderColor: COLOR.ORANGE, pointerEvents: 'none' },
});
