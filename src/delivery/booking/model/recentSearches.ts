import { recentPlaces } from '@/common/places/recentPlaces';
import type { Coordinates } from '@/platform/map';

export interface RecentPlace {
  location: Coordinates;
  addressBreakdownHash: string;
  formattedAddress: string;
  placeId: string;
}

export const { read: readRecentSearches, save: saveRecentSearch } = recentPlaces<RecentPlace>(
  'recentSearchDeliveryList',
  ({ location, formattedAddress }) => location && formattedAddress,
);
