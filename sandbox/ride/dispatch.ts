import { randomUUID } from 'node:crypto';
import { returnVoucher } from '../vouchers/records.ts';
import { feed } from '../world/feed.ts';
import type { World } from '../world/index.ts';
import { ledgerOf } from '../world/ledger.ts';
import type { Point } from '../world/places.ts';
import { pointAlong, roadBetween } from '../world/roads.ts';
import { courseTo } from './courses.ts';
import { DRIVERS, type Driver } from './people.ts';
import { recordOf, type Status, type Trip, timeOf, written } from './trips.ts';

/** How long each stretch of a ride takes, in milliseconds. */
export const TAKES = {
  search: 6_000,
  searchInVain: 20_000,
  offer: 30_000,
  approach: 25_000,
  boarding: 10_000,
  ride: 40_000,
};

const MOST_OFFERS = 3;

export const tripUpdates = feed<ReturnType<typeof recordOf>>('onTripUpdate');

/** Gives the trip its next status and tells the passenger. What was to happen next is called off. */
export function moveTo(world: World, trip: Trip, status: Status) {
  trip.callOff?.();
  if (status !== 'REQUESTED') trip.offer = undefined;
  trip.logs.push({ status, at: world.clock.now() });
  tripUpdates.publish(world, recordOf(world, trip));
}

function then(world: World, trip: Trip, delay: number, step: () => void) {
  trip.callOff = world.clock.after(delay, step);
}

/** Looks for a driver. The destination decides whether one comes. */
export function search(world: World, trip: Trip) {
  const course = courseTo(trip.quote.destination);
  if (course === 'nobody comes') return then(world, trip, TAKES.searchInVain, () => giveUp(world, trip, 'EXPIRED'));
  then(world, trip, TAKES.search, () => {
    if (course === 'far drivers') return offer(world, trip);
    accept(world, trip, course === 'driver cancels' || course === 'no-show' ? DRIVERS.cancelling : DRIVERS.near);
  });
}

function offer(world: World, trip: Trip) {
  const earlier = trip.logs.filter(({ status }) => status === 'REQUESTED').length;
  if (earlier === MOST_OFFERS) return giveUp(world, trip, 'EXPIRED');
  const now = world.clock.now();
  trip.driver = earlier % 2 ? DRIVERS.near : DRIVERS.far;
  trip.offer = {
    hash: randomUUID(),
    createdAt: written(now),
    expiresAt: written(now + TAKES.offer),
    minutes: 18 - 3 * earlier,
  };
  moveTo(world, trip, 'REQUESTED');
  then(world, trip, TAKES.offer, () => turnDown(world, trip));
}

export function turnDown(world: World, trip: Trip) {
  trip.driver = undefined;
  moveTo(world, trip, 'BOOKED');
  search(world, trip);
}

export function accept(world: World, trip: Trip, driver: Driver) {
  const course = courseTo(trip.quote.destination);
  const step = (delay: number, status: Status, next?: () => void) =>
    then(world, trip, delay, () => {
      moveTo(world, trip, status);
      next?.();
    });
  const cancelAfter = (delay: number, reason: string, fee?: 'PENDING') =>
    then(world, trip, delay, () => cancel(world, trip, { initiatedBy: 'DRIVER', reason, fee }));

  trip.driver = driver;
  moveTo(world, trip, 'ACCEPTED');
  if (course === 'driver cancels') return cancelAfter(TAKES.approach, 'My car has a flat tire');
  step(TAKES.approach, 'ARRIVED', () => {
    if (course === 'no-show') return cancelAfter(TAKES.boarding, 'Passenger no-show', 'PENDING');
    step(TAKES.boarding, 'PICKED_UP', () => step(TAKES.ride, 'COMPLETED'));
  });
}

export function cancel(world: World, trip: Trip, cancellation: Trip['cancellation']) {
  trip.cancellation = cancellation;
  giveUp(world, trip, 'CANCELLED');
}

/** A ride that doesn't take place gives back its fare and its voucher. */
function giveUp(world: World, trip: Trip, status: 'CANCELLED' | 'EXPIRED') {
  if (trip.payment) ledgerOf(world).refund(trip.payment, { phrase: `Fare of booking ${trip.id}` });
  if (trip.voucher) returnVoucher(world, trip.person, trip.voucher);
  moveTo(world, trip, status);
}

export function driverPosition(world: World, trip: Trip): Point {
  const share = (status: Status, time: number) => (world.clock.now() - (timeOf(trip, status) ?? 0)) / time;
  if (timeOf(trip, 'PICKED_UP')) return pointAlong(trip.quote.road, share('PICKED_UP', TAKES.ride));
  const pickUp = trip.quote.origin.location;
  if (timeOf(trip, 'ARRIVED')) return pickUp;
  const around = { latitude: pickUp.latitude + 0.0011, longitude: pickUp.longitude - 0.0008 };
  return pointAlong(roadBetween(around, pickUp), Math.min(0.6, share('ACCEPTED', TAKES.approach)));
}
