// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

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

export type GetPlaceByLocationInput = {
  location: LocationInput;
  service?: string;
};

export type PlacePrediction = {
  formattedAddress: Resolvable<string>;
  placeId: Resolvable<string>;
};

export type QuotationResult = {
  quotation: Resolvable<Quotation>;
};

export type Quotation = {
  route: Resolvable<QuotedRoute>;
  vehicleTypeRates: Resolvable<Array<VehicleTypeRate>>;
};

export type QuotedRoute = {
  hash: Resolvable<string>;
  distance: Resolvable<Distance>;
  duration: Resolvable<Duration>;
  bounds: Resolvable<Bounds>;
  legs: Resolvable<Array<Leg>>;
};

export type Distance = {
  kilometer: Resolvable<number>;
};

export type Duration = {
  minute: Resolvable<number>;
};

export type Bounds = {
  northeast: Resolvable<Location>;
  southwest: Resolvable<Location>;
};

export type Leg = {
  steps: Resolvable<Array<Step>>;
};

export type Step = {
  polyline: Resolvable<Polyline>;
};

export type Polyline = {
  points: Resolvable<string>;
};

export type VehicleTypeRate = {
  hash: Resolvable<string>;
  vehicleType: Resolvable<VehicleType>;
  rate: Resolvable<Rate>;
};

export type VehicleType = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  phrase: Resolvable<string>;
  imageClass: Resolvable<string>;
  availableSeats: Resolvable<Nullable<number>>;
  flatRate: Resolvable<number>;
  perKm: Resolvable<number>;
  perMin: Resolvable<number>;
  maxSurgeCharge: Resolvable<number>;
};

export type Rate = {
  amount: Resolvable<number>;
  flatRate: Resolvable<number>;
  mileageFee: Resolvable<number>;
  durationFee: Resolvable<number>;
  surgeCharge: Resolvable<number>;
};

export type GetPlaceAutocompleteInput = {
  searchString: string;
  sessionToken?: string;
};

export type GetPlaceByIdInput = {
  sessionToken?: string;
  placeId: string;
  formattedAddress?: string;
};

export type StopInput = {
  placeHash?: string;
};

export type GetQuotationInput = {
  service: string;
  origin: StopInput;
  destinations: StopInput;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getPlaceAutocomplete?: (args: { input: GetPlaceAutocompleteInput }, context: RequestContext) => Resolvable<Array<PlacePrediction>>;
  getPlaceById?: (args: { input: GetPlaceByIdInput }, context: RequestContext) => Resolvable<PlaceResult>;
  getPlaceByLocation?: (args: { input: GetPlaceByLocationInput }, context: RequestContext) => Resolvable<PlaceResult>;
  getQuotation?: (args: { input: GetQuotationInput }, context: RequestContext) => Resolvable<QuotationResult>;
};
