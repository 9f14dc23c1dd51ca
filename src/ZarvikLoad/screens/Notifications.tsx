import { PaymentNotifications } from '@/common/presets/billsload/PaymentNotifications';
import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { empty_notifications } from '../images';

export function Notifications() {
  return (
    <PaymentNotifications
      classification="zarvikload"
      titles={{ postPayLoadSuccessful: 'Success', postPayLoadFailed: 'Failed' }}
      emptyPicture={empty_notifications}
      failed={() => <SomethingWentWrong />}
    />
  );
}
