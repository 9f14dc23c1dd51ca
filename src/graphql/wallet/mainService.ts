import { graphql } from '../main/tada';

// These requests go to the main service, although they are about the wallet. Send them with `CLIENT`.

export const GET_USER_ZARVIK_WALLET_DATA = graphql(`
  query getUserZarvikWalletData($input: GetUserZarvikWalletDataInput!) {
    getUserZarvikWalletData(input: $input) {
      enterpriseToken
      accountToken
      zarvikWalletAccountId
      kycStatus
      pepId
    }
  }
`);

export const PATCH_LINK_ZARWA_ACCOUNT = graphql(`
  mutation patchLinkZarwaAccount($input: PatchLinkZarwaAccountInput) {
    patchLinkZarwaAccount(input: $input) {
      message
    }
  }
`);
