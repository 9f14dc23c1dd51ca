import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { PaymentNotifications } from '@/common/spare/presets/billsload/PaymentNotifications';
import { empty_notifications } from '../../images';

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
