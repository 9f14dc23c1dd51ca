import type { Trip } from '@/graphql/ride/trips';

type Facts = Pick<Trip, 'id' | 'status' | 'tag' | 'cancellation'>;

/** What the search screen does about a trip. */
export type SearchStep =
  | 'store'
  | 'read driver'
  | 'announce driver'
  | 'open offer'
  | 'close offer'
  | 'expire'
  | 'ask again'
  | 'own cancellation'
  | 'tell its end';

/** Any trip of the passenger becomes the booking: a new search after an expired one has another id. */
export function searchEventSteps({ id, status }: Facts): SearchStep[] {
  return [...(id ? ['store' as const] : []), ...(STEPS[status] ?? []), 'ask again'];
}

const DRIVER_COMES: SearchStep[] = ['read driver', 'announce driver'];

const STEPS: Partial<Record<Trip['status'], SearchStep[]>> = {
  REQUESTED: ['read driver', 'open offer'],
  ACCEPTED: DRIVER_COMES,
  ARRIVED: DRIVER_COMES,
  PICKED_UP: DRIVER_COMES,
  EXPIRED: ['expire'],
};

/** For the trip as it was read. One that has gone on without the passenger's knowledge is told by the ride's screen. */
export function searchReadingSteps(trip: Facts | undefined): { now: SearchStep[]; aSecondLater: SearchStep[] } {
  if (!trip) return { now: ['expire'], aSecondLater: [] };
  const { status, cancellation } = trip;
  if (status === 'CANCELLED' && cancellation?.initiatedBy === 'CONSUMER') {
    return { now: ['own cancellation'], aSecondLater: [] };
  }
  if (status === 'CANCELLED' || status === 'COMPLETED') return { now: ['store', 'tell its end'], aSecondLater: [] };
  return { now: ['store'], aSecondLater: status === 'BOOKED' ? ['close offer'] : (STEPS[status] ?? []) };
}

/** What the screen that follows the driver does about a trip. */
export type RideStep =
  'greet' | 'store' | 'own cancellation' | 'driver cancelled' | 'no-show' | 'driver arrived' | 'completed';

export function rideEventSteps({ id, status, cancellation }: Facts, bookingId: string): RideStep[] {
  if (id !== bookingId) return ['greet'];
  if (status === 'CANCELLED') {
    if (cancellation?.initiatedBy === 'CONSUMER') return ['own cancellation'];
    if (cancellation?.initiatedBy !== 'DRIVER') return [];
    return [(cancellation.charge?.amount ?? 0) > 0 ? 'no-show' : 'driver cancelled'];
  }
  if (status === 'ARRIVED') return ['store', 'driver arrived'];
  if (status === 'COMPLETED') return ['store', 'completed'];
  return status === 'PICKED_UP' || cancellation?.initiatedBy === 'CONSUMER' ? ['store'] : [];
}

/**
 * How much of an offer's time is used up, from 0 to 1, when it has been shown for so many milliseconds. Its times are the
 * service's, and a phone's clock may be minutes ahead: only what lies between them counts. One without times is over.
 */
export function offerProgress(
  request: Pick<NonNullable<Trip['request']>, 'createdAt' | 'expiresAt'> | null,
  shownFor: number,
): number {
  const lifetime = Math.trunc((Date.parse(request?.expiresAt ?? '') - Date.parse(request?.createdAt ?? '')) / 1000);
  return lifetime > 0 ? Math.min(1, (Math.trunc(shownFor / 1000) + 1) / lifetime) : 1;
}

/** None for a driver who is late: how late he is would read as time to go. */
export function minutesToPickUp(pickUpAt: string | null | undefined, now: number): number {
  return Math.max(0, Math.trunc((Date.parse(pickUpAt ?? '') - now) / 60_000)) || 0;
}
