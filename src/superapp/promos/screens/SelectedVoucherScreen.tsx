import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { VoucherTerms } from '@/common/vouchers/VoucherTerms';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';

export function SelectedVoucherScreen() {
  const navigation = useAppNavigation();
  const { id } = useParams<'SelectedVoucherScreen'>();

  function use(voucherData: VoucherRecord) {
    navigation.pop(3);
    navigation.push('ZarvikGoLanding', { voucherData });
  }

  return <VoucherTerms id={id} onUse={use} />;
}
