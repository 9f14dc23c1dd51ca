import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_CUSTOMER_ADDRESSES = graphql(`
  query getCustomerAddresses($input: GetCustomerAddressesInput) {
    getCustomerAddresses(input: $input) {
      id
      address
      receiverName
      receiverContact
      regionId
      landmark
      postalCode
      provinceId
      municipalityId
      defaultAdd
      fullAddress
      latitude
      longitude
      shippingSummary {
        id
        rateName
        rateAmount
        fromDay
        toDay
        deliveryDate
      }
    }
  }
`);

export type MallAddress = NonNullable<ResultOf<typeof GET_CUSTOMER_ADDRESSES>['getCustomerAddresses']>[number];

export const GET_CUSTOMER_ADDRESS_DETAILS = graphql(`
  query getCustomerAddressDetails($input: GetAddressDetailsInput) {
    getCustomerAddressDetails(input: $input) {
      id
      receiverName
      receiverContact
      address
      landmark
      postalCode
      regionId
      provinceId
      municipalityId
      brgyId
      latitude
      longitude
      defaultAdd
    }
  }
`);

export const GET_CITY = graphql(`
  query getCity($input: getCityInput) {
    getCity(input: $input) {
      id
      citymunDesc
      citymunCode
      provDesc
      provCode
      regCode
      regDesc
      coordinates {
        lon
        lat
      }
    }
  }
`);

export const GET_REGIONS = graphql(`
  query getRegions {
    getRegions {
      id
      psgcCode
      regDesc
      regCode
    }
  }
`);

export const GET_PROVINCES_BY_REGIONS = graphql(`
  query getProvincesByRegion($input: getProvincesByRegionInput) {
    getProvincesByRegion(input: $input) {
      regDesc
      regCode
      data {
        id
        psgcCode
        provDesc
        regCode
        provCode
      }
    }
  }
`);

export const GET_CITIES_BY_PROVINCES = graphql(`
  query getCitiesByProvinces($input: getCitiesByProvincesInput) {
    getCitiesByProvinces(input: $input) {
      provDesc
      provCode
      data {
        id
        psgcCode
        citymunDesc
        regDesc
        provCode
        citymunCode
        coordinates {
          lon
          lat
        }
      }
    }
  }
`);
