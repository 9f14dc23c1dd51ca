import { graphql } from './tada';

export const GET_PARTNERS = graphql(`
  query {
    getPartners {
      id
      partnerName
      partnerCode
      partnerImage
      status
    }
  }
`);

export const GET_PARTNER_BRANCHES = graphql(`
  query getPartnerBranches($input: GetPartnerBranchesInput!) {
    getPartnerBranches(input: $input) {
      id
      branchName
      branchLogo
      branchCode
      formattedAddress
      latitude
      longitude
    }
  }
`);

export const GET_PARTNER_BRANCH_ORDERS = graphql(`
  query getPartnerBranchOrders($input: GetPartnerBranchOrdersInput!) {
    getPartnerBranchOrders(input: $input) {
      id
      price
      cargo {
        type
        tenants {
          id
          name
        }
      }
    }
  }
`);
