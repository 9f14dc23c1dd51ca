import { useCallback } from 'react';
import { PREF_GET_SAVED_ADDRESSES } from '@/graphql/address/savedAddresses';
import { ZARVIK_ADDRESS_CLIENT } from '@/graphql/clients';
import { GET_DELIVERY_RECENT_RECIPIENTS } from '@/graphql/main/booking';
import { useRequest } from '@/graphql/useRequest';
import { useFocusReading } from '@/utils/useRefocus';

/**
 * The person's saved addresses and recent recipients, read again whenever the screen comes to the front. Any place can
 * also be searched, so nobody is interrupted when they can't be read.
 */
export function useKnownPlaces() {
  const [readSaved, saved] = useRequest(PREF_GET_SAVED_ADDRESSES, {
    client: ZARVIK_ADDRESS_CLIENT,
    policy: 'just-read',
  });
  const [readRecent, recent] = useRequest(GET_DELIVERY_RECENT_RECIPIENTS, { policy: 'just-read' });

  useFocusReading(
    useCallback(() => {
      readSaved();
      readRecent();
    }, [readSaved, readRecent]),
  );

  return {
    savedAddresses: saved.data?.prefGetSavedAddresses ?? [],
    haveFailed: Boolean(saved.error),
    recentRecipients: recent.data?.getDeliveryRecentRecipients ?? [],
    prefGetSavedAddresses: () => void readSaved(),
  };
}
