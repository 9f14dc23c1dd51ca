import { graphql } from './tada';

export const PATCH_PERSON_POST_REGISTRATION = graphql(`
  mutation patchPersonPostRegistration($input: patchPersonPostRegistrationInput) {
    patchPersonPostRegistration(input: $input)
  }
`);

export const PATCH_PERSON_PROFILE_PICTURE = graphql(`
  mutation patchPersonProfilePicture($input: patchPersonProfilePictureInput) {
    patchPersonProfilePicture(input: $input) {
      avatar
    }
  }
`);

export const PATCH_USER_CHANGE_PASSWORD = graphql(`
  mutation patchUserChangePassword($input: PatchUserChangePasswordInput!) {
    patchUserChangePassword(input: $input) {
      message
      accessToken
    }
  }
`);

export const POST_FRANCHISEE_VERIFICATION = graphql(`
  mutation postFranchiseeVerification($input: PostFranchiseeVerificationInput!) {
    postFranchiseeVerification(input: $input) {
      message
      consumer {
        referralName
        referralCode
        franchiseeCode
        franchiseeFirstName
        franchiseeLastName
        franchiseeAccountType
      }
    }
  }
`);

export const CONSUMER_SET_REFERRAL_CODE = graphql(`
  mutation consumerSetReferralCode($input: ConsumerSetReferralCodeInput!) {
    consumerSetReferralCode(input: $input) {
      message
    }
  }
`);

export const PATCH_GO_REFERRAL_USER_ID = graphql(`
  mutation patchGoReferralUserId($input: PatchGoReferralUserIdInput!) {
    patchGoReferralUserId(input: $input) {
      message
    }
  }
`);
