import { type Endpoint, readSchema, ServiceError } from '../service.ts';
import { withAddress } from '../world/addresses.ts';
import type { World } from '../world/index.ts';
import {
  addressOf,
  issuedPlace,
  issuePlace,
  knownPlace,
  type Place,
  type PlaceResult,
  type Point,
  placeAt,
  searchPlaces,
} from '../world/places.ts';

export const maps: Endpoint = {
  path: '/main/maps/graphql',
  schema: readSchema('maps'),
  resolvers: {
    MAPS_getPlaceAutocomplete: ({ input }) =>
      searchPlaces(input.searchString).map((place) => ({ formattedAddress: addressOf(place), placeId: place.id })),
    MAPS_getPlaceById: ({ input }, { world }) => {
      const place = knownPlace(input.placeId);
      if (!place) throw new ServiceError('This place was not found. Please search again.');
      return issuePlace(world, place);
    },
    MAPS_getPlaceByLocation: ({ input }, { world }) => placeByLocation(world, input.location),
    MAPS_placeAddressAlter: ({ input }, { world }) =>
      issuePlace(world, withAddress(chosenPlace(world, input?.placeHash), input.formattedAddressPrefix)),
    MAPS_placeLocationAlter: ({ input }, { world }) => {
      const { formattedAddress } = chosenPlace(world, input?.placeHash);
      const { place } = placeByLocation(world, input.location);
      return issuePlace(world, { ...place, formattedAddress });
    },
  },
};

/** What stands at a point, ready for the other services. */
export function placeByLocation(world: World, point: Point): PlaceResult {
  const place = placeAt(point);
  if (!place) throw new ServiceError('We are not there yet. Please choose a place in the Philippines.');
  return issuePlace(world, place);
}

function chosenPlace(world: World, hash: string | null | undefined): Place {
  const place = issuedPlace(world, hash);
  if (!place) throw new ServiceError('Please update the location of the pin first.');
  return place;
}
