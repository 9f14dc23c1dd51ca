import { SUPPORT_EMAIL } from '@/environment';
import { useAppSelector } from '@/store';
import { writtenHotline } from '@/utils/support';

export const SUPPORT_TELEPHONE = writtenHotline();

/** Where people write about their wallet: the service's own address, once its settings are there. */
export function useSupportEmail(): string {
  return useAppSelector((state) => state.zarvikWallet.constants.zarvikwalletSupportEmail) || SUPPORT_EMAIL;
}
