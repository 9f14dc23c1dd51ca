import { graphql } from '../tada';

const PARTY_FIELDS = graphql(`
  fragment PartyFields on WalletParty {
    username
    firstName
    middleName
    lastName
    internalAccount
  }
`);

const LOG_DAY_FIELDS = graphql(
  `
    fragment LogDayFields on WalletLogDay {
      logDate
      logs {
        id
        referenceNumber
        amount
        type
        createdAt
        sourceUserId
        destinationUserId
        status
        logType {
          transferType
          sourceAccountType
          destinationAccountType
          label
          key
          sourcePhrase
          destinationPhrase
        }
        sourceInfo {
          ...PartyFields
        }
        destinationInfo {
          ...PartyFields
        }
        delivery {
          deliveryId
        }
      }
    }
  `,
  [PARTY_FIELDS],
);

export const GET_ZARVIK_WALLET_RECENT_LOGS = graphql(
  `
    query getZarvikWalletRecentLogs($input: GetZarvikWalletLogsInput) {
      getZarvikWalletRecentLogs(input: $input) {
        ...LogDayFields
      }
    }
  `,
  [LOG_DAY_FIELDS],
);

export const GET_ZARVIK_WALLET_LOGS = graphql(
  `
    query getZarvikWalletLogs($input: GetZarvikWalletLogsInput) {
      getZarvikWalletLogs(input: $input) {
        ...LogDayFields
      }
    }
  `,
  [LOG_DAY_FIELDS],
);

export const GET_RECENT_OUTGOING_TRANSFER = graphql(
  `
    query {
      getRecentOutgoingTransfer {
        id
        referenceNumber
        amount
        createdAt
        destinationInfo {
          ...PartyFields
        }
      }
    }
  `,
  [PARTY_FIELDS],
);

const TOTALS_FIELDS = graphql(`
  fragment TotalsFields on WalletTotals {
    daily
    monthly
    yearly
    walletbalance
    walletlimit {
      id
      walletSize
      incomingValueDailyLimit
      incomingValueMonthlyLimit
      incomingValueAnnualLimit
      outgoingValueDailyLimit
      outgoingValueMonthlyLimit
      outgoingValueAnnualLimit
    }
  }
`);

export const GET_DAILY_MONTHLY_YEARLY_INCOMING = graphql(
  `
    query getDailyMonthlyYearlyIncoming($input: GetDailyMonthlyYearlyInput) {
      getDailyMonthlyYearlyIncoming(input: $input) {
        ...TotalsFields
      }
    }
  `,
  [TOTALS_FIELDS],
);

export const GET_DAILY_MONTHLY_YEARLY_OUTGOING = graphql(
  `
    query getDailyMonthlyYearlyOutgoing($input: GetDailyMonthlyYearlyInput) {
      getDailyMonthlyYearlyOutgoing(input: $input) {
        ...TotalsFields
      }
    }
  `,
  [TOTALS_FIELDS],
);
