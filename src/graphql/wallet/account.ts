import { graphql } from './tada';

const WALLET_BALANCE = graphql(`
  fragment WalletBalanceFields on WalletBalance {
    id
    balance
    creditCardBalance
    transferableBalance
    totalBalance
    status
    accountId
    motherId
    currencyId
    currency {
      id
      name
      code
      phpValue
    }
  }
`);

export const GET_MY_ACCOUNT = graphql(
  `
    query {
      getMyAccount {
        id
        mobileNumber
        status
        disabledType
        isDormant
        motherId
        pinCode
        pinCodeAttempts
        mpinCode
        mpindCodeAttempts
        isLinked
        isPep
        merchantSettlement
        hasNominateBank
        person {
          id
          firstName
          middleName
          lastName
          birthdate
          emailAddress
          gender
          selfieImage
          accountType {
            title
            level
            key
            walletSize
            incomingValueDailyLimit
            incomingValueMonthlyLimit
            incomingValueAnnualLimit
            outgoingValueDailyLimit
            outgoingValueMonthlyLimit
            outgoingValueAnnualLimit
          }
        }
        wallet {
          ...WalletBalanceFields
        }
      }
    }
  `,
  [WALLET_BALANCE],
);

export const GET_WALLET = graphql(
  `
    query {
      getWallet {
        ...WalletBalanceFields
      }
    }
  `,
  [WALLET_BALANCE],
);

export const GET_ACCOUNT_TYPES = graphql(`
  query {
    getAccountTypes {
      id
      title
      level
      key
      description
      walletSize
      linkLimit
      incomingValueDailyLimit
      incomingValueMonthlyLimit
      incomingValueAnnualLimit
      outgoingValueDailyLimit
      outgoingValueMonthlyLimit
      outgoingValueAnnualLimit
    }
  }
`);

export const GET_ACCOUNT_USED_LIMITS = graphql(`
  query {
    getAccountUsedLimits {
      incoming {
        daily
        monthly
        annual
      }
      outgoing {
        daily
        monthly
        annual
      }
    }
  }
`);

export const POST_CHECK_INCOMING_WALLET_LIMIT = graphql(`
  mutation postCheckIncomingWalletLimit($input: CheckLimitInput) {
    postCheckIncomingWalletLimit(input: $input) {
      message
    }
  }
`);

export const POST_CHECK_OUTGOING_WALLET_LIMIT = graphql(`
  mutation postCheckOutgoingWalletLimit($input: CheckLimitInput) {
    postCheckOutgoingWalletLimit(input: $input) {
      message
    }
  }
`);

export const PATCH_NOMINATED_BANK = graphql(`
  mutation patchNominatedBank($input: PatchNominatedBankInput) {
    patchNominatedBank(input: $input) {
      id
      accountNumber
      accountName
      bankName
      accountId
    }
  }
`);
