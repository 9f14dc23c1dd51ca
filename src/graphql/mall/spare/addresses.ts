import { graphql } from '../tada';

export const GET_DEFAULT_ADDRESS = graphql(`
  query getDefaultCustomerAddress($input: GetDefaultCustomerAddressInput) {
    getDefaultCustomerAddress(input: $input) {
      id
      fullAddress
    }
  }
`);
