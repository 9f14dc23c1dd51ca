import { PaymentHistory } from '@/common/presets/billsload/PaymentHistory';
import { SomethingWentWrong } from '../components/kit';

const TABS = {
  ALL: 'ZarvikLoadAllActivities',
  SUCCESS: 'ZarvikLoadSuccessActivities',
  FAILED: 'ZarvikLoadFailedActivities',
  PENDING: 'ZarvikLoadPendingActivities',
};

export function Activities() {
  return <PaymentHistory service="LOAD" tabs={TABS} details="ZarvikLoadActivityDetails" Failed={SomethingWentWrong} />;
}
