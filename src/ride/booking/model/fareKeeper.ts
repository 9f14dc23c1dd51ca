import type { TripFare } from '@/graphql/ride/payments';
import type { Choice } from './tripFare';

interface Listener {
  /** Hears nothing while a fare is on its way or has failed. */
  show: (fare: TripFare | undefined) => void;
  fail: (fault: unknown) => void;
}

/** Keeps the fare of the newest choice, and of no other: that is the only one that may be booked. */
export function createFareKeeper(ask: (choice: Choice) => Promise<TripFare>, { show, fail }: Listener) {
  /** `failed` is what was also told. */
  let newest: { choice: Choice; fare: Promise<TripFare | undefined>; failed?: boolean } | undefined;

  function price(choice: Choice) {
    const run: NonNullable<typeof newest> = {
      choice,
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

  return { price, settled, drop };
}
