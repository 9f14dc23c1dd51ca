import { useParams } from '@/common/navigation/hooks';
import { PaymentDetails } from '@/common/presets/billsload/PaymentDetails';
import { useHeader } from '@/common/presets/billsload/useHeader';
import { accountLines, labelledAmounts } from '../model/billRows';

export function ActivityDetails() {
  const { activityDetails: bill } = useParams<'ZarvikBillsActivityDetails'>();
  useHeader({ title: 'Bill Details' });
  return (
    <PaymentDetails
      transaction={bill}
      account={accountLines(bill)}
      heading="Bill Information"
      payee={{ picture: bill.billerDetails?.logo, name: bill.billerDetails?.descriptions }}
      amounts={labelledAmounts(bill)}
      adsPlacement="BILLS_DETAILS"
    />
  );
}
