import { merge, sharedValue, useShared } from '../hooks/sharedValue';

type Figures = 'balance' | 'transactions';

/** When the wallet's figures that the app shows were asked for, and since when older ones may be wrong. */
const times = sharedValue({ balance: 0, transactions: 0, doubtedSince: 0 });

export function knowFigures(askedAt: number, ...figures: Figures[]) {
  merge(times, Object.fromEntries(figures.map((each) => [each, Math.max(times.get()[each], askedAt)])));
}

/** For a reading that has failed, and for a payment of which nobody can tell how it ended. */
export function doubtFigures(since = Date.now()) {
  merge(times, { doubtedSince: Math.max(times.get().doubtedSince, since) });
}

/** Whether these may be from before something that has changed them. */
export function useAreOld(figures: Figures): boolean {
  const { doubtedSince, [figures]: askedAt } = useShared(times);
  return askedAt < doubtedSince;
}
