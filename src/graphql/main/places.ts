import { graphql } from './tada';

export const GET_GOOGLE_PLACE_AUTOCOMPLETE = graphql(`
  query getGooglePlaceAutocomplete($input: GetGooglePlaceAutocompleteInput!) {
    getGooglePlaceAutocomplete(input: $input) {
      payload
      predictions {
        formattedAddress
        placeId
      }
    }
  }
`);

export const GET_GOOGLE_PLACE_DETAILS = graphql(`
  query getGooglePlaceDetails($input: GetGooglePlaceDetailsInput!) {
    getGooglePlaceDetails(input: $input) {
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
      addressBreakdownHash
    }
  }
`);

export const GET_GOOGLE_GEOCODE_REVERSE = graphql(`
  query getGoogleGeocodeReverse($input: GetGoogleGeocodeReverseInput!) {
    getGoogleGeocodeReverse(input: $input) {
      formattedAddress
      addressBreakdown {
        city
        province
        region
        country
        postal
      }
      addressBreakdownHash
    }
  }
`);

export const GET_GOOGLE_PLACE_SEARCH_NEARBY = graphql(`
  query getGooglePlaceSearchNearby($input: GetGooglePlaceSearchNearbyInput!) {
    getGooglePlaceSearchNearby(input: $input) {
      name
      formattedAddress
      placeId
      location {
        lat
        lng
      }
      types
    }
  }
`);
