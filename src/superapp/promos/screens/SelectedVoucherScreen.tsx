import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { VoucherTerms } from '@/common/vouchers/VoucherTerms';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';

export function SelectedVoucherScreen() {
  const navigation = useAppNavigation();
  const { id } = useParams<'SelectedVoucherScreen'>();

  function openRide(voucherData: VoucherRecord) {
    // Closes this screen, the vouchers and, if they are open, the promos.
    navigation.pop(3);
    navigation.push('ZarvikGoLanding', { voucherData });
  }

  return <VoucherTerms id={id} onUse={openRide} />;
}
