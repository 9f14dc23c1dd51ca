import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Layer } from '@/common/kit/Layer';
import { FOOD_COLOR } from '../theme';
import { FoodText } from './FoodText';

interface WithChildren {
  children?: ReactNode;
}

interface ModalProps extends WithChildren, Pick<ViewStyle, 'borderRadius' | 'width' | 'alignSelf' | 'flex'> {
  isVisible: boolean;
  /** Runs in reverse when the dialog closes. */
  animationIn?: 'fadeIn' | 'zoomIn';
  backdropOpacity?: number;
  onBackButtonPress?: () => void;
  onBackdropPress?: () => void;
}

/** A white box over the dimmed page. */
export function Modal({
  isVisible,
  animationIn,
  backdropOpacity,
  onBackButtonPress,
  onBackdropPress,
  children,
  ...box
}: ModalProps) {
  return (
    <Layer
      visible={isVisible}
      entrance={animationIn === 'zoomIn' ? 'zoom' : 'fade'}
      backdropOpacity={backdropOpacity}
      onBack={onBackButtonPress}
      onPressOutside={onBackdropPress}
    >
      <View style={[styles.box, box]}>{children}</View>
    </Layer>
  );
}

export const ModalHeader = ({ children }: WithChildren) => <View style={styles.header}>{children}</View>;

export const ModalBody = ({ children }: WithChildren) => <View style={styles.body}>{children}</View>;

export const ModalFooter = ({ children }: WithChildren) => <View style={styles.footer}>{children}</View>;

export const ModalSubtitle = ({ children }: WithChildren) => <FoodText style={styles.subtitle}>{children}</FoodText>;

interface ModalTitleProps extends WithChildren {
  color?: string;
  align?: TextStyle['textAlign'];
  size?: number;
}

export function ModalTitle({ color = FOOD_COLOR.orange, align = 'center', size = 20, children }: ModalTitleProps) {
  return (
    <FoodText
      mode="semibold"
      color={color}
      fontSize={size}
      style={{ textAlign: align }}
      textProps={{ accessibilityRole: 'header' }}
    >
      {children}
    </FoodText>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', maxHeight: '100%', borderRadius: 10, overflow: 'hidden', backgroundColor: FOOD_COLOR.white },
  header: { paddingHorizontal: 20, paddingTop: 20 },
  body: { flexShrink: 1, padding: 20, backgroundColor: FOOD_COLOR.white },
  footer: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
  subtitle: { textAlign: 'center', lineHeight: 19 },
});
