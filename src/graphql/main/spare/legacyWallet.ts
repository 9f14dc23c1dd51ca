import { graphql } from '../tada';

// These requests are for the wallet in the main service, which was used before the wallet had its own service.

const KYC_FIELDS = graphql(`
  fragment KycFields on ZarvikWalletKYC {
    id
    fullname
    nationality
    address
    birthdate
    validIdType
    validIdNumber
    validIdCountry
    validIdPicture
    picture
    zarUserId
    status
    createdAt
    remarks
  }
`);

export const GET_ZARVIK_WALLET = graphql(
  `
    query getZarvikWallet($input: GetZarvikWalletInput!) {
      getZarvikWallet(input: $input) {
        record {
          id
          balance
          status
          zarUserId
          pendingEncashment
          isVerified
          pincode
          isHold
          pinCodeAttempts
          zarvikWalletKYC {
            ...KycFields
          }
        }
      }
    }
  `,
  [KYC_FIELDS],
);

export const GET_ZARVIK_WALLET_KYC = graphql(
  `
    query getZarvikWallet($input: GetZarvikWalletInput!) {
      getZarvikWallet(input: $input) {
        record {
          id
          balance
          status
          zarUserId
          isVerified
          zarvikWalletKYC {
            ...KycFields
          }
        }
      }
    }
  `,
  [KYC_FIELDS],
);

export const POST_ZARVIK_WALLET = graphql(`
  mutation postZarvikWallet($input: PostZarvikWalletInput!) {
    postZarvikWallet(input: $input) {
      message
    }
  }
`);

export const POST_ZARVIK_WALLET_KYC = graphql(`
  mutation postZarvikWalletKYC($input: PostZarvikWalletKYCInput) {
    postZarvikWalletKYC(input: $input) {
      id
      status
    }
  }
`);

export const GET_VERIFY_ZARVIK_WALLET_PIN = graphql(`
  query getVerifyZarvikWalletPIN($input: GetVerifyPinInput) {
    getVerifyZarvikWalletPIN(input: $input) {
      result
      message
      attempts
    }
  }
`);

export const PATCH_PINCODE_ZARVIK_WALLET = graphql(`
  mutation patchPincodeZarvikWallet($input: PatchPinInput) {
    patchPincodeZarvikWallet(input: $input) {
      message
    }
  }
`);

export const GET_VERIFICATION_CODE = graphql(`
  query {
    getVerificationCode {
      message
    }
  }
`);

export const CHECK_VERIFICATION_CODE = graphql(`
  query checkVerificationCode($input: CheckVerificationCodeInput) {
    checkVerificationCode(input: $input) {
      message
    }
  }
`);

export const GET_GCASH_ACCOUNT = graphql(`
  query getGCashAccount($input: GetGCashAccountInput!) {
    getGCashAccount(input: $input) {
      record {
        id
        mobileNumber
        firstName
        middleName
        lastName
        streetAddress
        birthdate
        status
      }
    }
  }
`);

export const POST_GCASH_ACCOUNT = graphql(`
  mutation postGCashAccount($input: PostGCashAccountInput!) {
    postGCashAccount(input: $input) {
      message
    }
  }
`);

export const GET_USER_ACCOUNT = graphql(`
  query getUserAccount($input: GetUserAccountIput) {
    getUserAccount(input: $input) {
      id
      username
      person {
        firstName
        middleName
        lastName
        avatar
      }
    }
  }
`);

export const GET_QR_CODE = graphql(`
  query getQRCode($input: GetQRCodeInput) {
    getQRCode(input: $input) {
      id
      name
      image
      contactNo
    }
  }
`);
