import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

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

export const COMMISSION_RATE = graphql(`
  fragment CommissionRateFields on CommissionRateDetails {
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
`);

export const GET_BILL_ITEM_SETTINGS = graphql(
  `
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
        ...CommissionRateFields
      }
    }
  }
`,
  [COMMISSION_RATE],
);

export type BillItemSettings = ResultOf<typeof GET_BILL_ITEM_SETTINGS>['getBillItemSettings'];
