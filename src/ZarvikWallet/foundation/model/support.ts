import { SUPPORT_EMAIL } from '@/environment';
import { useAppSelector } from '@/store';
import { formatHotline } from '@/utils/support';

export const SUPPORT_TELEPHONE = formatHotline();

/** The email address for support requests from the wallet's settings, or the app's until those are loaded. */
export function useSupportEmail(): string {
  return useAppSelector((state) => state.zarvikWallet.constants.zarvikwalletSupportEmail) || SUPPORT_EMAIL;
}
