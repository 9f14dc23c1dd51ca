import { Dialog } from '@/common/kit/DialogCard';
import type { TransactionModalProps } from '@/common/presets/wallet/TransactionDetails';
import { COLOR } from '@/common/theme/standard';

/** A `TransactionModal` with a yellow button. */
export function SettingsLogModal({ visible, setVisible, children }: TransactionModalProps) {
  const close = () => setVisible(false);
  const ok = { label: 'OK', onPress: close, delay: 0, color: COLOR.YELLOW, labelColor: COLOR.BLACK };
  return (
    <Dialog visible={visible} onBack={close} backdropOpacity={0.7} buttons={[ok]}>
      {children}
    </Dialog>
  );
}
