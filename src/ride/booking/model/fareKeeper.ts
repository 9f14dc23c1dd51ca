import { mayBeDone } from '@/graphql/requestError';
import type { TripFare } from '@/graphql/ride/payments';
import { steadyNow } from '@/utils/steadyNow';
import type { Choice } from './tripFare';

interface Listener {
  /** Hears nothing while a fare is on its way or has failed. */
  show: (fare: TripFare | undefined) => void;
  fail: (fault: unknown) => void;
}

/** A younger fare stays: with another one, a booking that got no answer would no longer be the same. */
const GOOD_FOR = 5 * 60_000;

/** Keeps the fare of the newest choice, and of no other: that is the only one that may be booked. */
export function createFareKeeper(ask: (choice: Choice) => Promise<TripFare>, { show, fail }: Listener) {
  /** `failed` is what was also told. */
  let newest: { choice: Choice; askedAt: number; fare: Promise<TripFare | undefined>; failed?: boolean } | undefined;

  function price(choice: Choice) {
    const run: NonNullable<typeof newest> = {
      choice,
      askedAt: steadyNow(),
      fare: ask(choice).then(
        (fare) => {
          if (newest === run) show(fare);
          return fare;
        },
        (fault) => {
          if (newest === run) {
            run.failed = true;
            fail(fault);
          }
          return undefined;
        },
      ),
    };
    newest = run;
    show(undefined);
  }

  /** Asks again for a fare that may be old. Until another one is there the old one stands, and only a refusal is told. */
  async function renew() {
    const old = newest;
    const askedAt = steadyNow();
    if (!old || (!old.failed && askedAt - old.askedAt < GOOD_FOR)) return;
    try {
      const fare = await ask(old.choice);
      if (newest !== old) return;
      newest = { choice: old.choice, askedAt, fare: Promise.resolve(fare) };
      show(fare);
    } catch (fault) {
      if (newest !== old || mayBeDone(fault)) return;
      old.failed = true;
      fail(fault);
    }
  }

  /** Waits for the fare, and asks once more if it had failed. Nothing when it fails now, also if another is on its way then. */
  async function settled(): Promise<TripFare | undefined> {
    if (newest?.failed) price(newest.choice);
    const awaited = newest;
    const fare = await awaited?.fare;
    return awaited === newest || awaited?.failed ? fare : settled();
  }

  function drop() {
    newest = undefined;
  }

  return { price, renew, settled, drop };
}
