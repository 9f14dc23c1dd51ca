import { SomethingWentWrong } from '@/common/presets/billsload/kit';
import { PaymentHistory } from '@/common/presets/billsload/PaymentHistory';

const TABS = {
  ALL: 'ZarvikBillsAllActivities',
  SUCCESS: 'ZarvikBillsSuccessActivities',
  FAILED: 'ZarvikBillsFailedActivities',
  PENDING: 'ZarvikBillsPendingActivities',
};

export function Activities() {
  return (
    <PaymentHistory service="BILLS" tabs={TABS} details="ZarvikBillsActivityDetails" Failed={SomethingWentWrong} />
  );
}
