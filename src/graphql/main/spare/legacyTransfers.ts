import { graphql } from '../tada';

export const PATCH_FUND_TRANSFER = graphql(`
  mutation patchFundTransfer($input: PatchFundTransferInput) {
    patchFundTransfer(input: $input) {
      message
      walletLog {
        id
        referenceNumber
        createdAt
      }
    }
  }
`);

export const CHECK_WALLET_LIMITS = graphql(`
  query checkWalletLimits($input: CheckWalletLimitsInput) {
    checkWalletLimits(input: $input) {
      result
    }
  }
`);

export const GET_INTERNAL_ACCOUNT = graphql(`
  query getInternalAccount($input: GetZarvikWalletInternalAccountInput) {
    getInternalAccount(input: $input) {
      id
      name
      isProvider
      image
      zarUserId
      cashInLimit
      cashOutLimit
    }
  }
`);

export const GET_CASH_IN_METHODS = graphql(`
  query getCashInMethods($input: GetCashInMethodsInput) {
    getCashInMethods(input: $input) {
      id
      sourceUserId
      destinationUserId
      name
      image
      cashInLimit
      cashOutLimit
      zarUserId
    }
  }
`);

export const POST_WALLET_CASH_IN = graphql(`
  mutation postWalletCashIn($input: PostWalletCashInInput) {
    postWalletCashIn(input: $input) {
      signature
      merchantId
      refNo
    }
  }
`);

export const PATCH_PAYVORNA_RETURN_URL = graphql(`
  mutation patchPayVornaReturnUrl($input: PatchPayVornaReturnUrlInput) {
    patchPayVornaReturnUrl(input: $input) {
      message
      cashinLog {
        id
        referenceNumber
        amount
        payvornaReferenceNumber
        status
        createdAt
        zarUserId
        zarZarvikWalletLogId
      }
    }
  }
`);

export const GET_CASH_IN_LOGS = graphql(`
  query getCashInLogs($input: GetCashInLogsInput) {
    getCashInLogs(input: $input) {
      logDate
      logs {
        id
        referenceNumber
        amount
        payvornaReferenceNumber
        createdAt
        zarUserId
        zarZarvikWalletLogId
        status
        trails {
          id
          status
          payvornaPostback
          createdAt
        }
      }
    }
  }
`);

export const ZARVIK_WALLET_ENCASH = graphql(`
  mutation zarvikWalletEncash($input: ZarvikWalletEncashInput!) {
    zarvikWalletEncash(input: $input) {
      message
    }
  }
`);

const CASH_OUT_FIELDS = graphql(`
  fragment CashOutFields on CashOutLog {
    id
    referenceNumber
    zarDisbursementBatchId
    zarUserId
    totalAmount
    gcashMobileNumber
    gcashFirstName
    gcashLastName
    gcashStreetAddress
    gcashBirthdate
    status
    remarks
    createdAt
    updatedAt
  }
`);

export const POST_GCASH_ENCASHMENT = graphql(
  `
    mutation postGcashEncashment($input: PostEncashmentInput) {
      postGcashEncashment(input: $input) {
        message
        cashoutLog {
          ...CashOutFields
        }
      }
    }
  `,
  [CASH_OUT_FIELDS],
);

export const GET_CASH_OUT_LOGS = graphql(
  `
    query getCashOutLogs($input: GetCashOutLogsInput) {
      getCashOutLogs(input: $input) {
        logDate
        logs {
          ...CashOutFields
          trails {
            id
            status
            zarZarvikWalletLogTypeId
            zarZarvikWalletCashOutId
            createdAt
          }
        }
      }
    }
  `,
  [CASH_OUT_FIELDS],
);
