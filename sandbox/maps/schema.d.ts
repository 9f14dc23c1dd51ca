// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type PlacePrediction = {
  formattedAddress: Resolvable<string>;
  placeId: Resolvable<string | number>;
};

export type PlaceResult = {
  hash: Resolvable<string>;
  place: Resolvable<Place>;
};

export type Place = {
  formattedAddress: Resolvable<string>;
  location: Resolvable<Location>;
  addressBreakdown: Resolvable<AddressBreakdown>;
};

export type Location = {
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
};

export type AddressBreakdown = {
  city: Resolvable<Nullable<string>>;
  province: Resolvable<Nullable<string>>;
  region: Resolvable<Nullable<string>>;
  country: Resolvable<Nullable<string>>;
  postal: Resolvable<Nullable<string>>;
};

export type LocationInput = {
  latitude: number;
  longitude: number;
};

export type MAPS_GetPlaceAutocompleteInput = {
  searchString: string;
  sessionToken: string;
};

export type MAPS_GetPlaceByIdInput = {
  sessionToken: string;
  placeId: string;
  formattedAddress: string;
  service?: string;
};

export type MAPS_GetPlaceByLocationInput = {
  location: LocationInput;
};

export type MAPS_placeAddressAlterInput = {
  placeHash?: string;
  formattedAddressPrefix: string;
};

export type MAPS_placeLocationAlterInput = {
  placeHash?: string;
  location: LocationInput;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  MAPS_getPlaceAutocomplete?: (args: { input: MAPS_GetPlaceAutocompleteInput }, context: RequestContext) => Resolvable<Array<PlacePrediction>>;
  MAPS_getPlaceById?: (args: { input: MAPS_GetPlaceByIdInput }, context: RequestContext) => Resolvable<PlaceResult>;
  MAPS_getPlaceByLocation?: (args: { input: MAPS_GetPlaceByLocationInput }, context: RequestContext) => Resolvable<PlaceResult>;
  MAPS_placeAddressAlter?: (args: { input: MAPS_placeAddressAlterInput }, context: RequestContext) => Resolvable<PlaceResult>;
  MAPS_placeLocationAlter?: (args: { input: MAPS_placeLocationAlterInput }, context: RequestContext) => Resolvable<PlaceResult>;
};
