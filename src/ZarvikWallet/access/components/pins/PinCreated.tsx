import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import type { PinType } from '@/ZarvikWallet/access/model/pinRules';
import { MPIN_REMINDERS, TPIN_REMINDERS } from '@/ZarvikWallet/access/model/reminders';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { ReminderPage } from '../states/ReminderPage';

const TITLES: Record<PinType, string> = { TPIN: 'Setup TPIN Successful!', MPIN: 'Set Up MPIN Successful!' };

/** The success page after the user has created a first PIN. Its button and the phone's back button call `onDone`. */
export function PinCreated({ type, onDone }: { type: PinType; onDone: () => void }) {
  useHardwareBack(onDone);
  return (
    <CheckIdleState>
      <ReminderPage
        title={TITLES[type]}
        text={`You have secured your zarvikwallet. Make sure to remember your ${type} and do not share it with anyone.`}
        reminders={type === 'TPIN' ? TPIN_REMINDERS : MPIN_REMINDERS}
        button="Done"
        onPress={onDone}
      />
    </CheckIdleState>
  );
}
