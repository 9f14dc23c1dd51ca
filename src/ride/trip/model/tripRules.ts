import type { Trip } from '@/graphql/ride/trips';

type Facts = Pick<Trip, 'id' | 'status' | 'tag' | 'cancellation'>;

/** What the search screen does about a trip. */
export type SearchStep =
  'store' | 'read driver' | 'announce driver' | 'open offer' | 'close offer' | 'expire' | 'ask again';

/** Any trip of the passenger becomes the booking: a new search after an expired one has another id. */
export function searchEventSteps({ id, status }: Facts): SearchStep[] {
  const byStatus: Partial<Record<Trip['status'], SearchStep[]>> = {
    ACCEPTED: ['read driver', 'announce driver'],
    REQUESTED: ['read driver', 'open offer'],
    EXPIRED: ['expire'],
  };
  return [...(id ? ['store' as const] : []), ...(byStatus[status] ?? []), 'ask again'];
}

/** For the first of the ongoing trips, when they have been read. */
export function searchListSteps(first: Facts | undefined): { now: SearchStep[]; aSecondLater: SearchStep[] } {
  return first ? { now: ['store'], aSecondLater: delayedSteps(first) } : { now: ['expire'], aSecondLater: [] };
}

function delayedSteps({ status, tag }: Facts): SearchStep[] {
  if (status === 'EXPIRED') return ['expire'];
  if (tag !== 'ONGOING') return [];
  if (status === 'BOOKED') return ['close offer'];
  if (status === 'REQUESTED') return ['read driver', 'open offer'];
  return ['ACCEPTED', 'ARRIVED', 'PICKED_UP'].includes(status) ? ['read driver'] : [];
}

/** What the screen that follows the driver does about a trip. */
export type RideStep = 'greet' | 'store' | 'driver cancelled' | 'no-show' | 'driver arrived' | 'completed';

export function rideEventSteps({ id, status, cancellation }: Facts, bookingId: string): RideStep[] {
  if (id !== bookingId) return ['greet'];
  if (status === 'CANCELLED') {
    // The passenger's own cancellation goes on from its answer.
    if (cancellation?.initiatedBy !== 'DRIVER') return [];
    return [(cancellation.charge?.amount ?? 0) > 0 ? 'no-show' : 'driver cancelled'];
  }
  if (status === 'ARRIVED') return ['store', 'driver arrived'];
  if (status === 'COMPLETED') return ['store', 'completed'];
  return status === 'PICKED_UP' || cancellation?.initiatedBy === 'CONSUMER' ? ['store'] : [];
}

/** How much of an offer's time is used up, from 0 to 1. One without times is over. */
export function offerProgress(
  request: Pick<NonNullable<Trip['request']>, 'createdAt' | 'expiresAt'> | null,
  now: number,
): number {
  const start = Date.parse(request?.createdAt ?? '');
  const secondsUntil = (time: number) => Math.trunc((time - start) / 1000);
  const lifetime = secondsUntil(Date.parse(request?.expiresAt ?? ''));
  return lifetime > 0 ? Math.min(1, Math.max(0, (secondsUntil(now) + 1) / lifetime)) : 1;
}

export function minutesToPickUp(pickUpAt: string | null | undefined, now: number): number {
  return Math.abs(Math.trunc((Date.parse(pickUpAt ?? '') - now) / 60_000)) || 0;
}
