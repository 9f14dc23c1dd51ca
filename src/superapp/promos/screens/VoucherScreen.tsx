import { useAppNavigation } from '@/common/navigation/hooks';
import { Header } from '@/common/presets/superapp/Header';
import { VoucherList } from '@/common/vouchers/VoucherList';

/** The vouchers for rides. */
export function VoucherScreen() {
  return (
    <>
      <Header navigation={useAppNavigation()} title="Vouchers" />
      <VoucherList service="GO" />
    </>
  );
}
