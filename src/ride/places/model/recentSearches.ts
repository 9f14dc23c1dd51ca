import { recentPlaces } from '@/common/places/recentPlaces';
import type { RidePlace } from '@/store/zarvikGo';

export const { read: readRecentSearches, keep: keepRecentSearch } = recentPlaces<RidePlace>(
  'recentSearchList',
  ({ place }) => place?.formattedAddress,
);
