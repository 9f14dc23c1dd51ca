import { graphql } from '../tada';

export const GET_GOOGLE_GEOCODE_REVERSE = graphql(`
  query getGoogleGeocodeReverse($input: GetGoogleGeocodeReverseInput!) {
    getGoogleGeocodeReverse(input: $input) {
      formattedAddress
      addressBreakdown {
        city
        province
        region
      }
      addressBreakdownHash
    }
  }
`);

export const GET_MAPBOX_AUTOCOMPLETE = graphql(`
  query getMapboxAutocomplete($input: GetMapboxAutocompleteInput!) {
    getMapboxAutocomplete(input: $input) {
      payload {
        success
      }
      suggestions {
        formattedAddress
        geometry {
          location {
            lat
            lng
          }
        }
      }
    }
  }
`);
