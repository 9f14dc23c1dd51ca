import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { VoucherTerms } from '@/common/vouchers/VoucherTerms';

export function SelectedVoucherScreen() {
  const navigation = useAppNavigation();
  const { id } = useParams<'SelectedVoucherScreen'>();

  function use() {
    navigation.pop(3);
    navigation.push('ZarvikGoLanding');
  }

  return <VoucherTerms id={id} onUse={use} />;
}
