import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useRefocus } from '@/common/hooks/useRefocus';
import { currentLocation } from '@/common/location';
import { GET_DELIVERIES_AVAILABLE } from '@/graphql/main/rider';
import { useRequest } from '@/graphql/useRequest';
import type { Coordinates } from '@/platform/map';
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
  const { userId, driverId } = useRider();
  const [read, { data, loading, error }] = useRequest(GET_DELIVERIES_AVAILABLE, {
    policy: 'no-cache',
    newestOnly: true,
  });
  const applied = useRef(ANY_ORDER);
  /** What the search sheet's fields hold. */
  const [fields, setFields] = useState(ANY_ORDER);
  const [fix, setFix] = useState<'looking' | 'found' | 'missing'>('looking');
  const [position, setPosition] = useState<Coordinates>();

  async function fetchOrders(search: OrderSearch): Promise<Coordinates | undefined> {
    applied.current = search;
    setFields(search);
    setFix('looking');
    const found = await currentLocation();
    setFix(found ? 'found' : 'missing');
    if (!found) return undefined;
    read({ filter: { ...positionOf(found), ...applied.current, userId, driverId } });
    return positionOf(found);
  }

  async function reload() {
    const here = await fetchOrders(applied.current);
    if (here) setPosition(here);
  }

  const open = useEffectEvent(reload);
  useEffect(() => void open(), []);
  useRefocus(() => error && reload());

  return {
    orders: data?.getDeliveriesAvailable ?? [],
    loading: loading || fix === 'looking',
    hasFailed: Boolean(error),
    hasNoPosition: fix === 'missing',
    position,
    reload,
    search: fetchOrders,
    fields,
    edit: (changes: Partial<OrderSearch>) => setFields((before) => ({ ...before, ...changes })),
  };
}
