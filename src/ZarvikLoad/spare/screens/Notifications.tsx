import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { PaymentNotifications } from '@/common/spare/presets/billsload/PaymentNotifications';

export function Notifications() {
  return (
    <PaymentNotifications
      classification="zarvikload"
      titles={{ postPayLoadSuccessful: 'Success', postPayLoadFailed: 'Failed' }}
      emptyPicture={require('../assets/images/empty-notifications.png')}
      failed={() => <SomethingWentWrong />}
    />
  );
}
