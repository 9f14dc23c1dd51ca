import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { currentLocation } from '@/common/location';
import { GET_DELIVERIES_AVAILABLE } from '@/graphql/main/rider';
import { useRequest } from '@/graphql/useRequest';
import type { Coordinates } from '@/platform/map';
import { useRefocus } from '@/utils/useRefocus';
import { positionOf } from '../../model/position';
import { useRider } from './useRider';

export interface OrderSearch {
  /** Null for every day. */
  orderDate: string | null;
  senderName: string;
  recipientName: string;
  location: string;
}

export const ANY_ORDER: OrderSearch = { orderDate: null, senderName: '', recipientName: '', location: '' };

/** The orders that are open around the rider, as far as they fit the search. */
export function useAvailableOrders() {
  const { userId, driverId, isOnline } = useRider();
  const [read, { data, loading, error }] = useRequest(GET_DELIVERIES_AVAILABLE, {
    policy: 'no-cache',
    newestOnly: true,
  });
  const applied = useRef(ANY_ORDER);
  /** What the search sheet's fields hold. */
  const [fields, setFields] = useState(ANY_ORDER);
  const [fix, setFix] = useState<'looking' | 'found' | 'missing'>('looking');
  const [position, setPosition] = useState<Coordinates>();

  /** Those that are shown stay until the answer is there. */
  const [isRereading, setRereading] = useState(false);
  const isLoading = loading || fix === 'looking';
  const hasOrders = data && !error && fix === 'found';

  async function readOrders(): Promise<Coordinates | undefined> {
    const found = await currentLocation();
    setFix(found ? 'found' : 'missing');
    if (!found) return undefined;
    read({ filter: { ...positionOf(found), ...applied.current, userId, driverId } });
    return positionOf(found);
  }

  function fetchOrders(search: OrderSearch) {
    applied.current = search;
    setFields(search);
    setFix('looking');
    setRereading(false);
    return readOrders();
  }

  async function reload() {
    const here = await fetchOrders(applied.current);
    if (here) setPosition(here);
  }

  function reread() {
    if (!hasOrders) return reload();
    setRereading(true);
    return readOrders();
  }

  /** Whoever goes online would see the orders of the time when the app was opened. */
  const open = useEffectEvent((online: boolean) => (online || !data) && reload());
  useEffect(() => void open(isOnline), [isOnline]);
  useRefocus(() => isOnline && !isLoading && reread());

  return {
    orders: data?.getDeliveriesAvailable ?? [],
    loading: isLoading && !isRereading,
    hasFailed: Boolean(error),
    hasNoPosition: fix === 'missing',
    position,
    reload,
    search: fetchOrders,
    fields,
    edit: (changes: Partial<OrderSearch>) => setFields((before) => ({ ...before, ...changes })),
  };
}
