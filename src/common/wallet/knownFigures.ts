import { isStillNew, type readingTime } from '@/graphql/http';
import { store } from '@/store';
import type { WalletAccount, WalletRefresh } from '@/store/zarvikWallet';
import { steadyNow } from '@/utils/steadyNow';
import { merge, sharedValue, useShared } from '../hooks/sharedValue';

type Figures = 'balance' | 'transactions';

type ReadingTime = ReturnType<typeof readingTime>;

const NEVER: ReadingTime = { at: 0, changes: 0 };

/** When the wallet's figures that the app shows were asked for, and since when older ones may be wrong. */
const times = sharedValue({ balance: NEVER, transactions: NEVER, doubtedSince: 0 });

/** An answer that was long on its way may be from before a payment, and later ones be here already. */
const isNewest = (figures: Figures, asked: ReadingTime) => asked.at >= times.get()[figures].at;

function know(asked: ReadingTime, ...figures: Figures[]) {
  const newer = figures.filter((each) => isNewest(each, asked));
  merge(times, Object.fromEntries(newer.map((each) => [each, asked])));
}

/** Puts what was read into the store, as `takeRefresh` does. Nobody else does, or a late answer would bring an old balance. */
export function takeAccount(account: WalletAccount, asked: ReadingTime) {
  const { id, wallet: known } = store.getState().zarvikWallet;
  // The first account brings more of the wallet than its balance, and none brings the transactions.
  const keepsWallet = id && !isNewest('balance', asked);
  const wallet = keepsWallet ? known : { ...account.wallet, transactions: known.transactions };
  store.dispatch({ type: 'SET_ZARVIKWALLET_ACCOUNT', payload: { ...account, wallet } });
  know(asked, 'balance');
}

export function takeRefresh(payload: WalletRefresh, asked: ReadingTime) {
  if (isNewest('balance', asked)) store.dispatch({ type: 'SET_REFRESH_ZARVIKWALLET', payload });
  else if (isNewest('transactions', asked)) store.dispatch({ type: 'SET_ZARVIKWALLET_TRANSACTIONS', payload });
  know(asked, 'balance', 'transactions');
}

/** For a reading that has failed, and for a payment of which nobody can tell how it ended. */
export function doubtFigures(since = steadyNow()) {
  merge(times, { doubtedSince: Math.max(times.get().doubtedSince, since) });
}

/** Two readings that leave together are some milliseconds apart, and one of them is enough. */
const TOGETHER = 100;

const areOld = (figures: Figures, { doubtedSince, [figures]: asked } = times.get()) =>
  asked.at + TOGETHER < doubtedSince;

/** Whether these may be from before something that has changed them. */
export const useAreOld = (figures: Figures) => areOld(figures, useShared(times));

/** What the wallet holds, as far as that is known: nothing while it may be old. */
export function knownWallet() {
  const { id, wallet } = store.getState().zarvikWallet;
  return id && !areOld('balance') ? wallet : undefined;
}

/** Whether a page that opens can do with the balance that is there. */
export const hasJustReadBalance = () => Boolean(knownWallet()) && isStillNew(times.get().balance);
