import { StyleSheet } from 'react-native';
import { Layer } from '@/common/kit/Layer';
import { MallDialog } from '@/ZarvikMall/components';
import { MallImages } from '@/ZarvikMall/images';

interface AddressModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** "Confirm" asks before deleting, and "Message" reports a success. Any other type shows an empty dialog. */
  type: string;
  message?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
}

export function AddressModal({ isVisible, setIsVisible, type, message, onConfirm, onCancel }: AddressModalProps) {
  const close = () => setIsVisible(false);
  const runAndClose = (action?: () => void) => () => {
    action?.();
    close();
  };
  if (type !== 'Confirm') {
    const content = type === 'Message' && { picture: MallImages.successIcon, message };
    return <MallDialog visible={isVisible} onClose={close} {...content} />;
  }
  return (
    <Layer visible={isVisible} backdropOpacity={0} position="fill" onBack={close}>
      <MallDialog
        inPlace
        message=" Are you sure you want to delete this address?"
        messageStyle={styles.question}
        buttons={[
          { label: 'Cancel', kind: 'outline', onPress: runAndClose(onCancel) },
          { label: 'Confirm', onPress: runAndClose(onConfirm) },
        ]}
      />
    </Layer>
  );
}

const styles = StyleSheet.create({ question: { fontSize: 17, lineHeight: 24 } });
