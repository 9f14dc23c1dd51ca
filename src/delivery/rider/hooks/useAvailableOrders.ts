import { useEffect, useEffectEvent, useState } from 'react';
import { useShared, watchedValue } from '@/common/hooks/sharedValue';
import { GET_DELIVERIES_AVAILABLE } from '@/graphql/main/rider';
import { useRequest } from '@/graphql/useRequest';
import type { Coordinates } from '@/platform/map';
import { useRefocus } from '@/utils/useRefocus';
import { positionOf } from '../../model/position';
import { ANY_ORDER, type OrderSearch, presentSearch } from '../model/orderSearch';
import { findRider } from '../model/positionLog';
import { useRider } from './useRider';

/** The orders that are open around the rider, as far as they fit the search. */
export function useAvailableOrders() {
  const { userId, driverId, isOnline } = useRider();
  const [read, { data, loading, error }] = useRequest(GET_DELIVERIES_AVAILABLE, {
    policy: 'no-cache',
    newestOnly: true,
  });
  const [applied] = useState(() => watchedValue(ANY_ORDER));
  const search = presentSearch(useShared(applied));
  /** What the search sheet's fields hold. */
  const [fields, setFields] = useState(ANY_ORDER);
  const [fix, setFix] = useState<'looking' | 'found' | 'missing' | 'refused'>('looking');
  const [position, setPosition] = useState<Coordinates>();

  /** The shown orders stay until the new answer is there. */
  const [isRereading, setRereading] = useState(false);
  const isLoading = loading || fix === 'looking';
  const hasOrders = data && !error && fix === 'found';

  async function readOrders(asks: boolean): Promise<Coordinates | undefined> {
    const found = await findRider({ asks, waits: true });
    setFix(found ? 'found' : found === false ? 'refused' : 'missing');
    if (!found) return undefined;
    read({ filter: { ...positionOf(found), ...presentSearch(applied.get()), userId, driverId } });
    return positionOf(found);
  }

  function fetchOrders(wanted: OrderSearch, asks: boolean) {
    applied.set(wanted);
    setFields(wanted);
    setFix('looking');
    setRereading(false);
    return readOrders(asks);
  }

  async function load(asks: boolean) {
    const here = await fetchOrders(applied.get(), asks);
    if (here) setPosition(here);
  }

  /**
   * Doesn't ask for the location permission: somebody who refuses it comes back to this screen, and would be asked
   * again.
   */
  function reread() {
    if (!hasOrders) return load(false);
    setRereading(true);
    return readOrders(false);
  }

  /** When the rider goes online, the orders are read again, because the old ones may be from hours ago. */
  const open = useEffectEvent((online: boolean) => (online || !data) && load(true));
  useEffect(() => void open(isOnline), [isOnline]);
  useRefocus(() => isOnline && !isLoading && reread());

  return {
    orders: data?.getDeliveriesAvailable ?? [],
    loading: isLoading && !isRereading,
    hasFailed: Boolean(error),
    hasNoPosition: fix === 'missing' || fix === 'refused',
    isRefused: fix === 'refused',
    position,
    reload: () => void load(true),
    /** The search that the shown orders fit. */
    search,
    searchFor: (wanted: OrderSearch) => void fetchOrders(wanted, true),
    fields: presentSearch(fields),
    edit: (changes: Partial<OrderSearch>) => setFields((before) => ({ ...before, ...changes })),
  };
}
