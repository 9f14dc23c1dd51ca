import { DialogCard } from '../kit/DialogCard';
import { RootDialog } from './RootDialog';
import type { AlertRequest } from './requests';

interface AlertModalProps extends AlertRequest {
  visible: boolean;
  close: () => void;
}

const BAD_NEWS = require('@/assets/zarvikwallet-assets/error.png');
const GOOD_NEWS = require('@/assets/zarvikwallet-assets/success.png');

/** The phone's back button doesn't close this alert. It goes to the screen beneath. */
export function AlertModal({
  visible,
  title,
  message,
  isGoodNews,
  buttonLabel,
  actionButtons,
  close,
}: AlertModalProps) {
  if (!visible) return null;
  const label = actionButtons?.[0]?.buttonLabel || buttonLabel || 'OK';
  return (
    <RootDialog dim={0.6}>
      <DialogCard
        picture={isGoodNews ? GOOD_NEWS : BAD_NEWS}
        title={title}
        message={message}
        buttons={[{ label, onPress: close, delay: 0 }]}
      />
    </RootDialog>
  );
}
