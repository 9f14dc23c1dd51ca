import { refusal } from '@/common/payment/outcomes';
import { GENERIC_REFUSAL } from '@/graphql/client';
import { CLIENT, ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT, ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { POST_KYC_REGISTER } from '@/graphql/enterprise/verification';
import { GET_USER_ZARVIK_WALLET_DATA } from '@/graphql/main/walletAccount';
import { sendOnce } from '@/graphql/sendOnce';
import {
  GET_CHECK_FULLY_VERIFIED_UPGRADE_REQUEST,
  GET_ENTERPRISE_UPGRADE_REQUEST,
  PATCH_ENTERPRISE_UPGRADE_REQUEST,
  POST_ENTERPRISE_UPGRADE_REQUEST,
  POST_FULL_VERIFIED_UPGRADE_REQUEST,
} from '@/graphql/wallet/upgrades';
import { getItem } from '@/platform/storage';
import { type Application, registrationInput } from './application';
import { type EnterpriseApplication, isPending, resubmissionInput, submissionInput } from './enterprise';
import { type VideoCall, videoCallInput } from './videoCall';

// Each of these functions creates a sender. Create one per form and use it for all retries, because the services reject
// a second application while one is pending.

/** The page of `ZarvikWalletRestricted` for each status of an application. */
const PAGE_OF_STATUS: Record<string, string> = { 1: 'unverified', 2: 'pendingKYC' };

/** The sender of applications for a wallet. It returns the page to open next, or undefined for any other status. */
export function createRegistrationSender(userId: string) {
  return sendOnce(
    async (application: Application) => {
      const input = registrationInput(application, await getItem('accessToken'));
      const response = await ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT.request(POST_KYC_REGISTER, { input }, 'no-cache');
      return PAGE_OF_STATUS[response.postKycRegister.status];
    },
    async () => {
      const response = await CLIENT.request(GET_USER_ZARVIK_WALLET_DATA, { input: { userId } }, 'no-cache');
      return PAGE_OF_STATUS[response.getUserZarvikWalletData?.kycStatus ?? ''];
    },
  );
}

const PENDING_CALL_STATUS = 2;

/** The sender of requests for a video call. It returns whether the call is now pending. */
export function createVideoCallSender() {
  return sendOnce(
    async (call: VideoCall, accountTypeId: number) => {
      const input = { ...videoCallInput(call), accountTypeId };
      const response = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(
        POST_FULL_VERIFIED_UPGRADE_REQUEST,
        { input },
        'no-cache',
      );
      return response.postFullyVerifiedUpgradeRequest.requestStatus === PENDING_CALL_STATUS;
    },
    async () => {
      const response = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(
        GET_CHECK_FULLY_VERIFIED_UPGRADE_REQUEST,
        {},
        'no-cache',
      );
      return response.getCheckFullyVerifiedUpgradeRequest.isPendingVcs || undefined;
    },
  );
}

export function createEnterpriseSender() {
  return sendOnce(async (application: EnterpriseApplication) => {
    await ZARVIK_WALLET_GRAPHQL_CLIENT.request(
      POST_ENTERPRISE_UPGRADE_REQUEST,
      { input: submissionInput(application) },
      'no-cache',
    );
    return true;
  }, findPendingRequest);
}

export function createResubmissionSender(requestId: string) {
  return sendOnce(async (application: EnterpriseApplication) => {
    const input = resubmissionInput(requestId, application);
    const response = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(
      PATCH_ENTERPRISE_UPGRADE_REQUEST,
      { input },
      'no-cache',
    );
    if (!response.patchEnterpriseUpgradeRequest.result) throw refusal(GENERIC_REFUSAL);
    return true;
  }, findPendingRequest);
}

async function findPendingRequest() {
  const response = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_ENTERPRISE_UPGRADE_REQUEST, {}, 'no-cache');
  return isPending(response.getEnterpriseUpgradeRequest) || undefined;
}
