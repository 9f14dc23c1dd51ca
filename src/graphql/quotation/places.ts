import { graphql } from './tada';

/** Answers a `PlaceResult`, as the maps service does. */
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
