import { useParams } from '@/common/navigation/hooks';
import { PaymentDetails } from '@/common/presets/billsload/PaymentDetails';
import { useHeader } from '@/common/presets/billsload/useHeader';

export function ActivityDetails() {
  const { activityDetails: load } = useParams<'ZarvikLoadActivityDetails'>();
  const network = load.loadDetails?.networkDetails;
  useHeader({ title: 'Load Details' });
  return (
    <PaymentDetails
      transaction={load}
      heading="Load Information"
      payee={{ picture: network?.iconUrl, name: network?.name, number: load.destinationNumber }}
      amounts={{ 'Load Amount': load.amount, 'Service Fee': load.convenienceFee }}
      adsPlacement="LOAD_DETAILS"
    />
  );
}
