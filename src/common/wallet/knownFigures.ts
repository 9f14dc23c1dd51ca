import { store } from '@/store';
import type { WalletAccount, WalletRefresh } from '@/store/zarvikWallet';
import { steadyNow } from '@/utils/steadyNow';
import { merge, sharedValue, useShared } from '../hooks/sharedValue';

type Figures = 'balance' | 'transactions';

/** When the wallet's figures that the app shows were asked for, and since when older ones may be wrong. */
const times = sharedValue({ balance: 0, transactions: 0, doubtedSince: 0 });

/** An answer that was long on its way may be from before a payment, and later ones be here already. */
const isNewest = (figures: Figures, askedAt: number) => askedAt >= times.get()[figures];

function know(askedAt: number, ...figures: Figures[]) {
  merge(times, Object.fromEntries(figures.map((each) => [each, Math.max(times.get()[each], askedAt)])));
}

/** Puts what was read into the store, as `takeRefresh` does. Nobody else does, or a late answer would bring an old balance. */
export function takeAccount(account: WalletAccount, askedAt: number) {
  const { id, wallet: known } = store.getState().zarvikWallet;
  // The first account brings more of the wallet than its balance, and none brings the transactions.
  const keepsWallet = id && !isNewest('balance', askedAt);
  const wallet = keepsWallet ? known : { ...account.wallet, transactions: known.transactions };
  store.dispatch({ type: 'SET_ZARVIKWALLET_ACCOUNT', payload: { ...account, wallet } });
  know(askedAt, 'balance');
}

export function takeRefresh(payload: WalletRefresh, askedAt: number) {
  if (isNewest('balance', askedAt)) store.dispatch({ type: 'SET_REFRESH_ZARVIKWALLET', payload });
  else if (isNewest('transactions', askedAt)) store.dispatch({ type: 'SET_ZARVIKWALLET_TRANSACTIONS', payload });
  know(askedAt, 'balance', 'transactions');
}

/** For a reading that has failed, and for a payment of which nobody can tell how it ended. */
export function doubtFigures(since = steadyNow()) {
  merge(times, { doubtedSince: Math.max(times.get().doubtedSince, since) });
}

/** Two readings that leave together are some milliseconds apart, and one of them is enough. */
const TOGETHER = 100;

/** Whether these may be from before something that has changed them. */
export function useAreOld(figures: Figures): boolean {
  const { doubtedSince, [figures]: askedAt } = useShared(times);
  return askedAt + TOGETHER < doubtedSince;
}
