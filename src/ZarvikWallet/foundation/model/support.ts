import { SUPPORT_EMAIL } from '@/environment';
import { useAppSelector } from '@/store';
import { writtenHotline } from '@/utils/hotline';

export const SUPPORT_TELEPHONE = writtenHotline();

/** Where people write about their wallet: the service's own address, once its settings are there. */
export function useSupportEmail(): string {
  return useAppSelector((state) => state.zarvikWallet.constants.zarvikwalletSupportEmail) || SUPPORT_EMAIL;
}

/** The link that opens a new mail to this address, already begun. */
export function mailTo(email: string): string {
  return `mailto:${email}?subject=Talk%20To%20Us&body=How%20can%20we%20help%20you%20ka-zarvik?`;
}
