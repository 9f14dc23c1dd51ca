import { graphql } from '../tada';

export const GET_DEFAULT_ADDRESS = graphql(`
  query getDefaultCustomerAddress($input: GetDefaultCustomerAddressInput) {
    getDefaultCustomerAddress(input: $input) {
      id
      fullAddress
    }
  }
`);

export const GET_CITIES = graphql(`
  query getCities {
    getCities {
      id
      citymunDesc
      citymunCode
      provCode
      regDesc
    }
  }
`);
