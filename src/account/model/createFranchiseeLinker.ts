import { fetchUser } from '@/common/session/refreshSession';
import { updateUser } from '@/common/session/session';
import { CLIENT } from '@/graphql/clients';
import { POST_FRANCHISEE_VERIFICATION } from '@/graphql/main/profile';
import { sendOnce } from '@/graphql/sendOnce';

interface Credentials {
  username: string;
  password: string;
}

/** Creates the function that links the user's franchisee account. It returns the message to show. */
export function createFranchiseeLinker() {
  return sendOnce(
    async (input: Credentials) => {
      const response = await CLIENT.request(POST_FRANCHISEE_VERIFICATION, { input }, 'no-cache');
      const { message, consumer } = response.postFranchiseeVerification;
      updateUser({ consumer });
      return message;
    },
    async () => ((await fetchUser()).consumer?.franchiseeCode ? 'Your franchisee account has been linked.' : undefined),
  );
}
