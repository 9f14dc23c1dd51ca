import { graphql } from '../tada';

// The saved locations have been replaced by the address book. The servers still support them.

const SAVED_LOCATION_FIELDS = graphql(`
  fragment SavedLocationFields on SavedLocation {
    id
    name
    latitude
    longitude
    formattedAddress
    createdAt
    updatedAt
    zarConsumerId
  }
`);

export const GET_SAVED_LOCATIONS = graphql(
  `
    query getSavedLocations($filter: GetSavedLocationsFilter!) {
      getSavedLocations(filter: $filter) {
        ...SavedLocationFields
      }
    }
  `,
  [SAVED_LOCATION_FIELDS],
);

export const POST_SAVED_LOCATION = graphql(
  `
    mutation postSavedLocation($input: PostSavedLocationInput!) {
      postSavedLocation(input: $input) {
        ...SavedLocationFields
      }
    }
  `,
  [SAVED_LOCATION_FIELDS],
);

export const DELETE_SAVED_LOCATION = graphql(`
  mutation deleteSavedLocation($input: DeleteSavedLocationInput!) {
    deleteSavedLocation(input: $input)
  }
`);
