/* eslint-disable */
/* prettier-ignore */

export type introspection_types = {
    'AddressBreakdown': { kind: 'OBJECT'; name: 'AddressBreakdown'; fields: { 'city': { name: 'city'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'country': { name: 'country'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'postal': { name: 'postal'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'province': { name: 'province'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'region': { name: 'region'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; }; };
    'Boolean': unknown;
    'Float': unknown;
    'ID': unknown;
    'Location': { kind: 'OBJECT'; name: 'Location'; fields: { 'latitude': { name: 'latitude'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; } }; 'longitude': { name: 'longitude'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; } }; }; };
    'LocationInput': { kind: 'INPUT_OBJECT'; name: 'LocationInput'; isOneOf: false; inputFields: [{ name: 'latitude'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; }; defaultValue: null }, { name: 'longitude'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; }; defaultValue: null }]; };
    'MAPS_GetPlaceAutocompleteInput': { kind: 'INPUT_OBJECT'; name: 'MAPS_GetPlaceAutocompleteInput'; isOneOf: false; inputFields: [{ name: 'searchString'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }, { name: 'sessionToken'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }]; };
    'MAPS_GetPlaceByIdInput': { kind: 'INPUT_OBJECT'; name: 'MAPS_GetPlaceByIdInput'; isOneOf: false; inputFields: [{ name: 'sessionToken'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }, { name: 'placeId'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'ID'; ofType: null; }; }; defaultValue: null }, { name: 'formattedAddress'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }, { name: 'service'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; }; defaultValue: null }]; };
    'MAPS_GetPlaceByLocationInput': { kind: 'INPUT_OBJECT'; name: 'MAPS_GetPlaceByLocationInput'; isOneOf: false; inputFields: [{ name: 'location'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'INPUT_OBJECT'; name: 'LocationInput'; ofType: null; }; }; defaultValue: null }]; };
    'MAPS_placeAddressAlterInput': { kind: 'INPUT_OBJECT'; name: 'MAPS_placeAddressAlterInput'; isOneOf: false; inputFields: [{ name: 'placeHash'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; }; defaultValue: null }, { name: 'formattedAddressPrefix'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }]; };
    'MAPS_placeLocationAlterInput': { kind: 'INPUT_OBJECT'; name: 'MAPS_placeLocationAlterInput'; isOneOf: false; inputFields: [{ name: 'placeHash'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; }; defaultValue: null }, { name: 'location'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'INPUT_OBJECT'; name: 'LocationInput'; ofType: null; }; }; defaultValue: null }]; };
    'Mutation': { kind: 'OBJECT'; name: 'Mutation'; fields: { 'MAPS_placeAddressAlter': { name: 'MAPS_placeAddressAlter'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PlaceResult'; ofType: null; }; } }; 'MAPS_placeLocationAlter': { name: 'MAPS_placeLocationAlter'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PlaceResult'; ofType: null; }; } }; }; };
    'Place': { kind: 'OBJECT'; name: 'Place'; fields: { 'addressBreakdown': { name: 'addressBreakdown'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'AddressBreakdown'; ofType: null; }; } }; 'formattedAddress': { name: 'formattedAddress'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; } }; 'location': { name: 'location'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'Location'; ofType: null; }; } }; }; };
    'PlacePrediction': { kind: 'OBJECT'; name: 'PlacePrediction'; fields: { 'formattedAddress': { name: 'formattedAddress'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; } }; 'placeId': { name: 'placeId'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'ID'; ofType: null; }; } }; }; };
    'PlaceResult': { kind: 'OBJECT'; name: 'PlaceResult'; fields: { 'hash': { name: 'hash'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; } }; 'place': { name: 'place'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'Place'; ofType: null; }; } }; }; };
    'Query': { kind: 'OBJECT'; name: 'Query'; fields: { 'MAPS_getPlaceAutocomplete': { name: 'MAPS_getPlaceAutocomplete'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'LIST'; name: never; ofType: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PlacePrediction'; ofType: null; }; }; }; } }; 'MAPS_getPlaceById': { name: 'MAPS_getPlaceById'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PlaceResult'; ofType: null; }; } }; 'MAPS_getPlaceByLocation': { name: 'MAPS_getPlaceByLocation'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PlaceResult'; ofType: null; }; } }; }; };
    'String': unknown;
};

/** An IntrospectionQuery representation of your schema.
 *
 * @remarks
 * This is an introspection of your schema saved as a file by GraphQLSP.
 * It will automatically be used by `gql.tada` to infer the types of your GraphQL documents.
 * If you need to reuse this data or update your `scalars`, update `tadaOutputLocation` to
 * instead save to a .ts instead of a .d.ts file.
 */
export type introspection = {
  name: 'maps';
  query: 'Query';
  mutation: 'Mutation';
  subscription: never;
  types: introspection_types;
};

import * as gqlTada from 'gql.tada';
