import type { ResultOf } from 'gql.tada';
import { CLIENT, ZARVIK_MAPS_CLIENT } from '@/graphql/clients';
import { GET_GOOGLE_PLACE_AUTOCOMPLETE, GET_GOOGLE_PLACE_DETAILS } from '@/graphql/main/places';
import { MAPS_GET_PLACE_AUTOCOMPLETE, MAPS_GET_PLACE_BY_ID, type PlaceResult } from '@/graphql/maps/places';

export interface PlacePrediction {
  formattedAddress: string;
  placeId: string;
}

/** A service that finds places by their name. Each sub-app uses the one whose places its other requests accept. */
export interface PlaceService<Place> {
  suggest: (text: string, sessionToken: string) => Promise<PlacePrediction[]>;
  find: (prediction: PlacePrediction, sessionToken: string) => Promise<Place>;
}

/** The maps service. Saved addresses refer to the ids of its places. */
export const MAPS_SERVICE: PlaceService<PlaceResult> = {
  async suggest(searchString, sessionToken) {
    const input = { searchString, sessionToken };
    return (await ZARVIK_MAPS_CLIENT.request(MAPS_GET_PLACE_AUTOCOMPLETE, { input })).MAPS_getPlaceAutocomplete;
  },
  async find({ placeId, formattedAddress }, sessionToken) {
    const input = { sessionToken, placeId, formattedAddress, service: 'PREF' };
    return (await ZARVIK_MAPS_CLIENT.request(MAPS_GET_PLACE_BY_ID, { input })).MAPS_getPlaceById;
  },
};

export type PlaceDetails = ResultOf<typeof GET_GOOGLE_PLACE_DETAILS>['getGooglePlaceDetails'];

/** The main service, for the places of deliveries and errands. */
export const MAIN_SERVICE: PlaceService<PlaceDetails> = {
  async suggest(searchString, sessionToken) {
    const input = { searchString, sessionToken };
    return (await CLIENT.request(GET_GOOGLE_PLACE_AUTOCOMPLETE, { input })).getGooglePlaceAutocomplete.predictions;
  },
  async find({ placeId }, sessionToken) {
    return (await CLIENT.request(GET_GOOGLE_PLACE_DETAILS, { input: { placeId, sessionToken } })).getGooglePlaceDetails;
  },
};
