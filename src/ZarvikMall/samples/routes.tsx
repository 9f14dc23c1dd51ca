import { routeGroup } from '@/common/navigation/routeGroup';
import type { MallSampleVoucher } from './model/sampleData';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallVouchersClaim:
        | { vouchers?: MallSampleVoucher[]; setVouchers?: (vouchers: MallSampleVoucher[]) => void }
        | undefined;
      ZarvikMallMessageHome: undefined;
      ZarvikMallMessageConvo: undefined;
    }
  }
}

/** Screens with fixed content, which the shop doesn't lead to yet. */
export const SampleRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallVouchersClaim: { header: true },
  ZarvikMallMessageHome: { header: true },
  ZarvikMallMessageConvo: { header: true, options: { headerTitleAlign: 'left' } },
});
