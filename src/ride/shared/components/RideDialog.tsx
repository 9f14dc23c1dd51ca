import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ButtonProps } from '@/common/kit/Button';
import { Dialog, type DialogProps } from '@/common/kit/DialogCard';
import { Text } from '@/common/kit/Text';
import { COLOR, TEXT } from './kit';

const PICTURES = {
  success: require('@/common/assets/globalert/Success.png'),
  warning: require('@/common/assets/globalert/Warning.png'),
  failure: require('@/common/assets/globalert/Error.png'),
};

interface RideDialogProps extends Omit<DialogProps, 'message' | 'picture'> {
  kind?: keyof typeof PICTURES;
  subtitle?: string;
  text?: ReactNode;
}

/** The base of all ride dialogs. Only its buttons close it. In a `DialogPortal`, it also shows above other screens. */
export function RideDialog({ kind, subtitle, text, children, buttons, ...dialog }: RideDialogProps) {
  return (
    <Dialog
      picture={kind && PICTURES[kind]}
      pictureSize={96}
      titleStyle={{ color: kind === 'failure' ? COLOR.RED : COLOR.ORANGE, marginTop: kind ? 8 : 0 }}
      buttons={buttons?.map((button) => ({ delay: 500, ...button }))}
      {...dialog}
    >
      {subtitle && <Text style={[styles.text, TEXT.strong]}>{subtitle}</Text>}
      {text && <Text style={styles.text}>{text}</Text>}
      {children}
    </Dialog>
  );
}

export const okButton = (onPress: () => void): ButtonProps[] => [{ label: 'OK', onPress }];

export const noYesButtons = (onNo: () => void, onYes: () => void): ButtonProps[] => [
  { label: 'No', kind: 'outline', onPress: onNo },
  { label: 'Yes', onPress: onYes },
];

export function FeeInfoModal({
  vissible,
  setVissible,
}: {
  vissible: boolean;
  setVissible: (visible: boolean) => void;
}) {
  const text = 'The unpaid amount charged due to no show or cancellation of booking.';
  return <RideDialog visible={vissible} text={text} buttons={okButton(() => setVissible(false))} />;
}

const styles = StyleSheet.create({
  text: { ...TEXT.paragraph, marginTop: 8 },
});
