import type { TripFare } from '@/graphql/ride/payments';

/** What a fare is asked for. */
interface Choice {
  vehicleTypeRateHash: string;
  voucherHash?: string;
}

interface Listener {
  /** Hears nothing while a fare is on its way or has failed. */
  show: (fare: TripFare | undefined) => void;
  fail: (fault: unknown) => void;
}

/** Keeps the fare of the newest choice, and of no other: that is the only one that may be booked. */
export function createFareKeeper(ask: (choice: Choice) => Promise<TripFare>, { show, fail }: Listener) {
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
          run.failed = true;
          if (newest === run) fail(fault);
          return undefined;
        },
      ),
    };
    newest = run;
    show(undefined);
  }

  /** Waits for the fare, and asks once more if it had failed. Nothing when it fails now. */
  async function settled(): Promise<TripFare | undefined> {
    if (newest?.failed) price(newest.choice);
    const awaited = newest;
    const fare = await awaited?.fare;
    return awaited === newest ? fare : settled();
  }

  function drop() {
    newest = undefined;
  }

  return { price, settled, drop };
}
