import { useCallback, useState } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { storeDefaultOf } from '@/common/session/session';
import { PREF_GET_SAVED_ADDRESSES } from '@/graphql/address/savedAddresses';
import { ZARVIK_ADDRESS_CLIENT, ZARVIK_GO_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_TRIP_DESTINATIONS } from '@/graphql/ride/trips';
import { useRequest } from '@/graphql/useRequest';
import type { RidePlace } from '@/store/zarvikGo';
import { ROWS_TIMEOUT, withTimeout } from '@/utils/timeouts';
import { readRecentSearches } from '../model/recentSearches';

/** Places that the user can choose without a search. If a list fails to load, its old rows stay, without a message. */
export function usePlaceSuggestions() {
  const navigation = useAppNavigation();
  const [searches, setSearches] = useState<RidePlace[]>([]);
  const [fetchDestinations, destinationsRequest] = useRequest(GET_TRIP_DESTINATIONS, {
    client: ZARVIK_GO_GRAPHQL_CLIENT,
  });
  // The destinations wait for the saved addresses above them, which would otherwise move them while the user taps one.
  const [showsDestinations, setShowsDestinations] = useState(false);
  const [fetchAddresses, addressesRequest] = useRequest(PREF_GET_SAVED_ADDRESSES, {
    client: ZARVIK_ADDRESS_CLIENT,
    latestRunOnly: true,
    // While this page isn't focused, the one above it may have fetched a newer default address.
    onCompleted: ({ prefGetSavedAddresses }) => navigation.isFocused() && storeDefaultOf(prefGetSavedAddresses),
  });

  const refetch = useCallback(() => {
    readRecentSearches().then(setSearches);
    const addresses = fetchAddresses();
    fetchDestinations()
      .then(() => withTimeout(addresses, ROWS_TIMEOUT))
      .then(() => setShowsDestinations(true));
  }, [fetchDestinations, fetchAddresses]);

  return {
    searches,
    setSearches,
    destinations: (showsDestinations && destinationsRequest.data?.getTripDestinations) || [],
    addresses: addressesRequest.data?.prefGetSavedAddresses ?? [],
    /** Whether both lists have loaded. Until then, the page mustn't say that there are no places. */
    isLoaded: [destinationsRequest, addressesRequest].every(({ data }) => data),
    hasFailed: [destinationsRequest, addressesRequest].some(({ data, error }) => !data && error),
    refetch,
    postback: () => void fetchAddresses(),
  };
}

export type PlaceSuggestions = ReturnType<typeof usePlaceSuggestions>;
