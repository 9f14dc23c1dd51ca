import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_ID_CARDS = graphql(`
  query {
    getIDCards {
      id
      isBackRequired
      name
    }
  }
`);

export const GET_CALL_CHANNELS = graphql(`
  query {
    getCallChannels {
      id
      channelName
      logo
      contactDescription
      status
    }
  }
`);

export const GET_CHECK_FULLY_VERIFIED_UPGRADE_REQUEST = graphql(`
  query {
    getCheckFullyVerifiedUpgradeRequest {
      hasVcs
      isPendingVcs
      request {
        preferredVcsDayMin
        preferredVcsDayMax
        preferredVcsTimeMin
        preferredVcsTimeMax
        videoCallContactDetails
        callChannel {
          channelName
        }
      }
    }
  }
`);

export const GET_CHECK_PENDING_DISBURSEMENT_ACCOUNT = graphql(`
  query {
    getCheckPendingDisbursementAccount {
      result
    }
  }
`);

export const POST_FULL_VERIFIED_UPGRADE_REQUEST = graphql(`
  mutation postFullyVerifiedUpgradeRequest($input: PostFullyVerifiedUpgradeRequestInput) {
    postFullyVerifiedUpgradeRequest(input: $input) {
      id
      accountId
      accountTypeId
      requestStatus
      videoCallContactDetails
      callChannelId
      preferredVcsDayMin
      preferredVcsDayMax
      preferredVcsTimeMin
      preferredVcsTimeMax
    }
  }
`);

const ENTERPRISE_REQUEST = graphql(`
  fragment EnterpriseUpgradeRequestFields on EnterpriseUpgradeRequest {
    id
    accountID
    businessPermitFile
    dtiCrFile
    birFile
    barangayPermitFile
    firstIdentificationCardId
    firstGovtIdFront
    firstGovtIdBack
    secondIdentificationCardId
    secondGovtIdFront
    secondGovtIdBack
    reasons
    status
    dateApproved
    createdAt
    updatedAt
    firstIDType {
      id
      name
      isBackRequired
    }
    secondIDType {
      id
      name
      isBackRequired
    }
  }
`);

export type EnterpriseUpgradeRequest = ResultOf<typeof ENTERPRISE_REQUEST>;

export const GET_ENTERPRISE_UPGRADE_REQUEST = graphql(
  `
    query {
      getEnterpriseUpgradeRequest {
        ...EnterpriseUpgradeRequestFields
      }
    }
  `,
  [ENTERPRISE_REQUEST],
);

export const POST_ENTERPRISE_UPGRADE_REQUEST = graphql(`
  mutation postEnterpriseUpgradeRequest($input: PostEnterpriseUpgradeRequestInput) {
    postEnterpriseUpgradeRequest(input: $input) {
      id
    }
  }
`);

export const PATCH_ENTERPRISE_UPGRADE_REQUEST = graphql(`
  mutation patchEnterpriseUpgradeRequest($input: PatchEnterpriseUpgradeRequestInput) {
    patchEnterpriseUpgradeRequest(input: $input) {
      result
    }
  }
`);
