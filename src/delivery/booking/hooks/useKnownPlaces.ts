import { useCallback } from 'react';
import { PREF_GET_SAVED_ADDRESSES } from '@/graphql/address/savedAddresses';
import { ZARVIK_ADDRESS_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { GET_DELIVERY_RECENT_RECIPIENTS } from '@/graphql/main/booking';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import { useFocusReading } from '@/utils/useRefocus';

/** The person's saved addresses and recent recipients, read again whenever the screen comes to the front. */
export function useKnownPlaces({ onRecentError }: { onRecentError?: (error: RequestError) => void } = {}) {
  const [readSaved, saved] = useRequest(PREF_GET_SAVED_ADDRESSES, { client: ZARVIK_ADDRESS_CLIENT, onError });
  const [readRecent, recent] = useRequest(GET_DELIVERY_RECENT_RECIPIENTS, {
    // A lost connection is told once, for the saved addresses.
    onError: (error) => !error.networkError && onRecentError?.(error),
  });

  useFocusReading(
    useCallback(() => {
      readSaved();
      readRecent();
    }, [readSaved, readRecent]),
  );

  return {
    savedAddresses: saved.data?.prefGetSavedAddresses ?? [],
    recentRecipients: recent.data?.getDeliveryRecentRecipients ?? [],
    prefGetSavedAddresses: () => void readSaved(),
  };
}
