import { recentPlaces } from '@/common/places/recentPlaces';
import type { RidePlace } from '@/store/zarvikGo';

export const { read: readRecentSearches, save: saveRecentSearch } = recentPlaces<RidePlace>(
  'recentSearchList',
  ({ place }) => place?.formattedAddress,
);
