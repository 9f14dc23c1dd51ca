import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

// Advertisements

export const GET_ADVERTISEMENTS = graphql(`
  query getAdvertisements($input: getAdvertisementsInput) {
    getAdvertisements(input: $input) {
      id
      title
      description
      type
      postingStartDate
      postingEndDate
      filename
      displayOrder
    }
  }
`);

// Bill types and billers

export const GET_BILL_TYPES = graphql(`
  query {
    getBillTypes {
      id
      name
      icon
    }
  }
`);

const BILL_ITEM_PAGE = graphql(`
  fragment BillItemPageFields on BillItemPage {
    edges {
      node {
        id
        name
        descriptions
        logo
        itemCode
      }
    }
    pageInfo {
      startCursorId
      endCursorId
      startCursorName
      endCursorName
      hasNextPage
    }
  }
`);

export type BillItemPage = ResultOf<typeof BILL_ITEM_PAGE>;

export const GET_ALL_BILL_ITEMS = graphql(
  `
    query getAllBillItems($input: GetAllBillItemsInput) {
      getAllBillItems(input: $input) {
        ...BillItemPageFields
      }
    }
  `,
  [BILL_ITEM_PAGE],
);

export const GET_BILL_ITEMS = graphql(
  `
    query getBillItemsPaginate($input: GetBillItemsInput) {
      getBillItemsPaginate(input: $input) {
        ...BillItemPageFields
      }
    }
  `,
  [BILL_ITEM_PAGE],
);

export const GET_SEARCH_ALL_BILL_ITEMS = graphql(
  `
    query getSearchAllBillItems($input: GetSearchAllBillItemsInput) {
      getSearchAllBillItems(input: $input) {
        ...BillItemPageFields
      }
    }
  `,
  [BILL_ITEM_PAGE],
);

export const GET_SEARCH_BILL_ITEMS = graphql(
  `
    query getSearchBillItemsPaginate($input: GetSearchBillItemsPaginateInput) {
      getSearchBillItemsPaginate(input: $input) {
        ...BillItemPageFields
      }
    }
  `,
  [BILL_ITEM_PAGE],
);

export const GET_BILL_ITEM_SETTINGS = graphql(`
  query getBillItemSettings($input: GetBillSettingsInput) {
    getBillItemSettings(input: $input) {
      id
      name
      itemCode
      descriptions
      logo
      firstFieldName
      firstFieldFormat
      firstFieldWidth
      firstFieldWidthType
      firstFieldMinWidth
      secondFieldName
      secondFieldFormat
      secondFieldWidth
      secondFieldWidthType
      secondFieldMinWidth
      commissionRateStatus
      providerId
      billTypeId
      itemDocumentId
      referralCommissionItemId
      itemDocumentDetails {
        id
        paymentPolicy1
        paymentPolicy2
        termsAndConditions
      }
      commissionRateDetails {
        id
        providerServiceFee
        systemServiceFee
        ofps
        startup
        mcjr
        mcsuper
        qx
        mc
        mcmeg
        others
        providerComValue
        providerComRate
        comType
      }
    }
  }
`);

export type BillItemSettings = ResultOf<typeof GET_BILL_ITEM_SETTINGS>['getBillItemSettings'];

// Favourites

export const GET_FAVORITE_BILLS = graphql(`
  query {
    getFavoriteBills {
      id
      billItemId
      billItem {
        descriptions
        logo
        itemCode
        billType {
          name
        }
      }
      firstFieldValue
      secondFieldValue
    }
  }
`);

const FAVORITE_BILL_PAGE = graphql(`
  fragment FavoriteBillPageFields on FavoriteBillPage {
    edges {
      node {
        id
        billItemId
        billItem {
          id
          name
          descriptions
          logo
          firstFieldName
          secondFieldName
          itemCode
          billType {
            name
          }
        }
        firstFieldValue
        secondFieldValue
      }
    }
    pageInfo {
      startCursorId
      endCursorId
      startCursorUpdatedAt
      endCursorUpdatedAt
      startCursorName
      endCursorName
      hasNextPage
    }
  }
`);

export type FavoriteBillPage = ResultOf<typeof FAVORITE_BILL_PAGE>;

export const GET_FAVORITES_BILLS_ITEMS = graphql(
  `
    query getFavoriteBillsPaginate($input: GetFavoriteBillsPaginateInput) {
      getFavoriteBillsPaginate(input: $input) {
        ...FavoriteBillPageFields
      }
    }
  `,
  [FAVORITE_BILL_PAGE],
);

export const GET_SEARCH_FAVORITE_BILLS = graphql(
  `
    query getSearchFavoriteBillsPaginate($input: GetSearchFavoriteBillsPaginateInput) {
      getSearchFavoriteBillsPaginate(input: $input) {
        ...FavoriteBillPageFields
      }
    }
  `,
  [FAVORITE_BILL_PAGE],
);

export const PATCH_REMOVE_FAVORITE_BILL = graphql(`
  mutation patchRemoveFavoriteBill($input: PatchRemoveFavoriteBillInput) {
    patchRemoveFavoriteBill(input: $input) {
      message
    }
  }
`);

export const POST_FAVORITE_BILL = graphql(`
  mutation postFavoriteBill($input: PostFavoriteBillInput) {
    postFavoriteBill(input: $input) {
      favoriteBill {
        id
      }
      message
    }
  }
`);

export const POST_CHECK_IF_FAVORITE_EXIST = graphql(`
  mutation postCheckIfFavoriteExist($input: PostCheckIfFavoriteExistInput) {
    postCheckIfFavoriteExist(input: $input) {
      result
      message
    }
  }
`);

// Government funds

export const GET_PAGIBIG_PAYMENT_TYPES = graphql(`
  query {
    getPagibigPaymentTypes {
      id
      code
      description
      minAmount
    }
  }
`);

export const GET_SSS_MEMBERSHIP_TYPES = graphql(`
  query {
    getSSSMembershipTypes {
      id
      code
      description
    }
  }
`);

// Transactions and payment

const BILLS_TRANSACTION = graphql(`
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
      networkDetails {
        id
        name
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

export const GET_TRANSACTIONS_BY_STATUS = graphql(
  `
    query getTransactionsByStatus($input: GetTransactionsByStatusInput!) {
      getTransactionsByStatus(input: $input) {
        ...BillsTransactionFields
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const GET_BILL_TRANSACTIONS = graphql(
  `
    query getTransactions($input: GetTransactionsInput!) {
      getTransactions(input: $input) {
        ...BillsTransactionFields
      }
    }
  `,
  [BILLS_TRANSACTION],
);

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

export const POST_BILLS_VALIDATE_TRANSACTION = graphql(`
  mutation postBillsValidateTransaction($input: PostBillsValidateTransactionInput!) {
    postBillsValidateTransaction(input: $input) {
      Status
      Success
      Message
      ReferenceNumber
      Data {
        FirstField
        SecondField
        Amount
        BillerTag
      }
    }
  }
`);

export const POST_ZARVIKWALLET_REQUEST_MONEY = graphql(`
  mutation postZarvikWalletRequestMoney($input: PostZarvikWalletRequestMoneyInput!) {
    postZarvikWalletRequestMoney(input: $input) {
      hash
      status
      data {
        message
        requestTakeMoneyId
        validator
        referenceNumber
      }
    }
  }
`);

export const POST_BILLS_TRANSACTION = graphql(
  `
    mutation postBillsTransaction($input: PostTransactionInput!) {
      postBillsTransaction(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const POST_BILLS_SSS = graphql(
  `
    mutation postBillsSSS($input: PostBillsSSSInput!) {
      postBillsSSS(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);

export const POST_BILLS_PAGIBIG = graphql(
  `
    mutation postBillsPagibig($input: PostBillsPagibigInput!) {
      postBillsPagibig(input: $input) {
        status
        data {
          ...BillsTransactionFields
        }
      }
    }
  `,
  [BILLS_TRANSACTION],
);
