import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const SAVED_ADDRESS_FIELDS = graphql(`
  fragment SavedAddressFields on SavedAddress {
    id
    isHome
    isOffice
    label
    isDefault
    landmark
    placeHash
    place {
      location {
        latitude
        longitude
      }
      formattedAddress
      addressBreakdown {
        city
        province
        region
        country
        postal
      }
    }
    contactDetails {
      fullname
      mobile_no
    }
  }
`);

export type SavedAddress = ResultOf<typeof SAVED_ADDRESS_FIELDS>;

export const PREF_GET_SAVED_ADDRESSES = graphql(
  `
    query {
      prefGetSavedAddresses {
        ...SavedAddressFields
      }
    }
  `,
  [SAVED_ADDRESS_FIELDS],
);

export const PREF_GET_SAVED_ADDRESS = graphql(
  `
    query prefGetSavedAddress($input: PrefGetSavedAddressInput!) {
      prefGetSavedAddress(input: $input) {
        ...SavedAddressFields
      }
    }
  `,
  [SAVED_ADDRESS_FIELDS],
);

export const PREF_GET_SAVED_ADDRESS_DEFAULT = graphql(
  `
    query {
      prefGetSavedAddressDefault {
        ...SavedAddressFields
      }
    }
  `,
  [SAVED_ADDRESS_FIELDS],
);

export const PREF_USER_ADDRESS_CREATE = graphql(`
  mutation prefUserAddressCreate($input: PrefUserAddressCreateInput!) {
    prefUserAddressCreate(input: $input) {
      message
    }
  }
`);

export const PREF_USER_ADDRESS_UPDATE = graphql(`
  mutation prefUserAddressUpdate($input: PrefUserAddressUpdateInput!) {
    prefUserAddressUpdate(input: $input) {
      message
    }
  }
`);

export const PREF_USER_ADDRESS_DELETE = graphql(`
  mutation prefUserAddressDelete($input: PrefUserAddressDeleteInput!) {
    prefUserAddressDelete(input: $input) {
      message
    }
  }
`);
