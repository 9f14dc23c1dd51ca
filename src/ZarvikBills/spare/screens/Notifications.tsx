import { SomethingWentWrong } from '@/common/presets/billsload/kit';
import { PaymentNotifications } from '@/common/spare/presets/billsload/PaymentNotifications';
import { SUPER_APP_THEME } from '@/common/theme/superApp';

const { COLOR } = SUPER_APP_THEME;

export function Notifications() {
  return (
    <PaymentNotifications
      classification="zarvikbills"
      titles={{ postPayBillsSuccessful: 'Success', postPayBillsFailed: 'Failed' }}
      emptyPicture={require('@/assets/wallet/images/empty-screens/empty-notifications.png')}
      failed={(error, retry) => <SomethingWentWrong error={error} onRefetch={retry} />}
      refetchOnFocus
      colors={{ body: COLOR.ALMOST_BLACK, time: COLOR.GRAY }}
    />
  );
}
