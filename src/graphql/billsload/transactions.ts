import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

/** A paid bill or load. Both share this type, and each leaves the fields of the other empty. */
export const BILLS_TRANSACTION = graphql(`
  fragment BillsTransactionFields on BillsLoadTransaction {
    id
    referenceNumber
    senderName
    senderMobileNumber
    destinationNumber
    destinationIdentifier
    billerDetails {
      id
      name
      logo
      descriptions
      firstFieldName
      secondFieldName
      itemCode
    }
    loadDetails {
      id
      name
      planCode
      networkDetails {
        id
        name
        iconUrl
        categoryDetails {
          name
        }
      }
    }
    senderWalletBalance
    senderWalletEndingBalance
    amount
    convenienceFee
    discount
    type
    status
    zarUserId
    ofps
    zarvikServiceCommission
    startUp
    mcjr
    mcsuper
    qx
    mc
    mcmeg
    others
    providerComValue
    providerComRate
    comType
    systemServiceFee
    providerServiceFee
    zarvikwalletReturnRefNo
    createdAt
    transactionPagibigBill {
      accountNumber
      contactNumber
      perCov1
      perCov2
      billsPagibigPaymentType {
        description
      }
    }
    transactionSSSBill {
      prn
      billsSSSMembershipType {
        description
      }
    }
  }
`);

export type BillsTransaction = ResultOf<typeof BILLS_TRANSACTION>;

export const GET_BILL_TRANSACTIONS_PAGINATE = graphql(
  `
    query getTransactionsPaginate($input: GetTransactionsPaginateInput!) {
      getTransactionsPaginate(input: $input) {
        edges {
          node {
            ...BillsTransactionFields
          }
        }
        pageInfo {
          startCursorId
          endCursorId
          hasNextPage
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);
