import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const PLACE_RESULT_FIELDS = graphql(`
  fragment PlaceResultFields on PlaceResult {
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
`);

/** A place as the server describes it. Other requests refer to it by its `hash`. */
export type PlaceResult = ResultOf<typeof PLACE_RESULT_FIELDS>;

export const MAPS_GET_PLACE_AUTOCOMPLETE = graphql(`
  query MAPS_getPlaceAutocomplete($input: MAPS_GetPlaceAutocompleteInput!) {
    MAPS_getPlaceAutocomplete(input: $input) {
      formattedAddress
      placeId
    }
  }
`);

export type PlacePrediction = ResultOf<typeof MAPS_GET_PLACE_AUTOCOMPLETE>['MAPS_getPlaceAutocomplete'][number];

export const MAPS_GET_PLACE_BY_ID = graphql(
  `
    query MAPS_getPlaceById($input: MAPS_GetPlaceByIdInput!) {
      MAPS_getPlaceById(input: $input) {
        ...PlaceResultFields
      }
    }
  `,
  [PLACE_RESULT_FIELDS],
);

export const MAPS_GET_PLACE_BY_LOCATION = graphql(
  `
    query MAPS_getPlaceByLocation($input: MAPS_GetPlaceByLocationInput!) {
      MAPS_getPlaceByLocation(input: $input) {
        ...PlaceResultFields
      }
    }
  `,
  [PLACE_RESULT_FIELDS],
);

export const MAPS_PLACE_ADDRESS_ALTER = graphql(
  `
    mutation MAPS_placeAddressAlter($input: MAPS_placeAddressAlterInput) {
      MAPS_placeAddressAlter(input: $input) {
        ...PlaceResultFields
      }
    }
  `,
  [PLACE_RESULT_FIELDS],
);

export const MAPS_PLACE_LOCATION_ALTER = graphql(
  `
    mutation MAPS_placeLocationAlter($input: MAPS_placeLocationAlterInput) {
      MAPS_placeLocationAlter(input: $input) {
        ...PlaceResultFields
      }
    }
  `,
  [PLACE_RESULT_FIELDS],
);
