import { graphql } from './tada';

export const GET_COUNTRIES = graphql(`
  query {
    getCountries {
      id
      numCode
      alpha2Code
      alpha3Code
      name
      nationality
      iso2
    }
  }
`);

export const GET_PROVINCES = graphql(`
  query {
    getProvinces {
      id
      provDesc
      provCode
    }
  }
`);

export const GET_CITIES = graphql(`
  query getCities($input: GetCitiesInput) {
    getCities(input: $input) {
      id
      citymunDesc
      citymunCode
    }
  }
`);

export const GET_IDENTIFICATION_CARDS = graphql(`
  query {
    getIdentificationCards {
      id
      isBackRequired
      name
    }
  }
`);

export const GET_CHECK_BLOCKED_ACCOUNT_RECORD = graphql(`
  query getCheckBlockedAccountRecord($input: GetCheckBlockedAccountRecordInput) {
    getCheckBlockedAccountRecord(input: $input)
  }
`);

export const POST_VERIFY_IF_PEP = graphql(`
  mutation postVerifyIfPep($input: PostVerifyIfPepInput) {
    postVerifyIfPep(input: $input)
  }
`);

export const POST_KYC_REGISTER = graphql(`
  mutation postKycRegister($input: PostKycRegisterInput) {
    postKycRegister(input: $input) {
      id
      status
    }
  }
`);
