import { isStillNew, type readingTime } from '@/graphql/http';
import { store } from '@/store';
import type { WalletAccount, WalletRefresh } from '@/store/zarvikWallet';
import { steadyNow } from '@/utils/steadyNow';
import { merge, sharedValue, useShared } from '../hooks/sharedValue';

type Figures = 'balance' | 'transactions';

type ReadingTime = ReturnType<typeof readingTime>;

const NEVER: ReadingTime = { at: 0, changes: 0 };

/** When the wallet's figures that the app shows were requested. Those from before `doubtedSince` may be wrong. */
const times = sharedValue({ balance: NEVER, transactions: NEVER, doubtedSince: 0 });

/** A slow answer may be from before a payment, and newer figures may be here already. */
const isNewest = (figures: Figures, asked: ReadingTime) => asked.at >= times.get()[figures].at;

function know(asked: ReadingTime, ...figures: Figures[]) {
  const newer = figures.filter((each) => isNewest(each, asked));
  merge(times, Object.fromEntries(newer.map((each) => [each, asked])));
}

/** Stores the account. Only this and `takeRefresh` may do so, or a late answer could bring an old balance back. */
export function takeAccount(account: WalletAccount, asked: ReadingTime) {
  const { id, wallet: known } = store.getState().zarvikWallet;
  // The first account is always taken, as it has more than the balance. No account has the transactions.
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

/** Marks the figures as old, after a reading that has failed or a payment whose outcome nobody knows. */
export function doubtFigures(since = steadyNow()) {
  merge(times, { doubtedSince: Math.max(times.get().doubtedSince, since) });
}

/** Of two requests that leave together, one answer is enough. They may be some milliseconds apart. */
const TOGETHER = 100;

const areOld = (figures: Figures, { doubtedSince, [figures]: asked } = times.get()) =>
  asked.at + TOGETHER < doubtedSince;

/** Whether these figures may be from before something that has changed them. */
export const useAreOld = (figures: Figures) => areOld(figures, useShared(times));

/** The wallet with its balances. Undefined while these may be old. */
export function knownWallet() {
  const { id, wallet } = store.getState().zarvikWallet;
  return id && !areOld('balance') ? wallet : undefined;
}

/** Whether the balance was read so recently that a page needn't read it again when it opens. */
export const hasJustReadBalance = () => Boolean(knownWallet()) && isStillNew(times.get().balance);
