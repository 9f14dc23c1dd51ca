import { fetchUser } from '@/common/session/refreshSession';
import { CLIENT } from '@/graphql/clients';
import { PATCH_GO_REFERRAL_USER_ID } from '@/graphql/main/profile';
import { sendOnce } from '@/graphql/sendOnce';
import { isSameCode } from '@/utils/isSameCode';

/** Sends the code of the driver who invited the user. The server accepts only one code for each user. */
export function createDriverCodeSender() {
  return sendOnce(
    async (code: string) => {
      await CLIENT.request(PATCH_GO_REFERRAL_USER_ID, { input: { goReferralDriverUserId: code } });
      return true;
    },
    async (code) => isSameCode((await fetchUser()).consumer?.goReferralDriverCode, code) || undefined,
  );
}
