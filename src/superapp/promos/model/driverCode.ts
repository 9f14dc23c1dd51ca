import { readUser } from '@/common/session/refreshSession';
import { CLIENT } from '@/graphql/clients';
import { PATCH_GO_REFERRAL_USER_ID } from '@/graphql/main/profile';
import { sendOnce } from '@/graphql/sendOnce';

const plain = (code?: string | null) => code?.trim().toUpperCase();

/** Says which driver invited a newcomer, which counts only once. */
export function driverCodeSender() {
  return sendOnce(
    async (code: string) => {
      await CLIENT.request(PATCH_GO_REFERRAL_USER_ID, { input: { goReferralDriverUserId: code } });
      return true;
    },
    async (code) => plain((await readUser()).consumer?.goReferralDriverCode) === plain(code) || undefined,
  );
}
