import { graphql } from './tada';

/** Returns the same `PlaceResult` as the maps service. */
export const GET_PLACE_BY_LOCATION = graphql(`
  query getPlaceByLocation($input: GetPlaceByLocationInput!) {
    getPlaceByLocation(input: $input) {
      hash
      place {
        formattedAddress
        location {
          latitude
          longitude
        }
        addressBreakdown {
          city
          province
          region
          country
          postal
        }
      }
    }
  }
`);

export const GET_PLACE_AUTOCOMPLETE = graphql(`
  query getPlaceAutocomplete($input: GetPlaceAutocompleteInput!) {
    getPlaceAutocomplete(input: $input) {
      formattedAddress
      placeId
    }
  }
`);

export const GET_PLACE_BY_ID = graphql(`
  query getPlaceById($input: GetPlaceByIdInput!) {
    getPlaceById(input: $input) {
      hash
      place {
        formattedAddress
        location {
          latitude
          longitude
        }
        addressBreakdown {
          city
          province
          region
          country
          postal
        }
      }
    }
  }
`);
