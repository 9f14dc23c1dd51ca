import { graphql } from './tada';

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
