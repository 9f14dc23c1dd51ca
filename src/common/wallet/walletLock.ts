import { store } from '@/store';
import { idlePeriod } from './idlePeriod';

/** The moment in which the wallet locks, unless one of its screens is touched before. */
let end = 0;
/** Screens that were opened before this moment belong to a visit that is over. */
let lockedBefore = 0;

const period = () => idlePeriod(store.getState().zarvikWallet.constants.logoutSessionMinutes);

/** All wallet screens of one visit share its end. Whoever opens one later, to pay, doesn't open the others with it. */
export const walletLock = {
  /**
   * Opening a screen is a touch too. It may be told late, as a screen has nothing to hide while it loads or has failed,
   * and more than once.
   */
  countOpening(openedAt: number) {
    if (openedAt >= end) lockedBefore = openedAt;
    end = Math.max(end, openedAt + period());
  },

  isLocked: (openedAt: number) => Date.now() >= end || openedAt < lockedBefore,

  /** Gives the time that is left. */
  putOff(): number {
    const left = period();
    end = Date.now() + left;
    return left;
  },

  /** A touch on a screen that never locks. An open wallet stays open, a locked one locked. */
  keepOpen() {
    if (Date.now() < end) walletLock.putOff();
  },

  /** Somebody has just proved who they are: what they had open before can be seen again. */
  unlock() {
    lockedBefore = 0;
    walletLock.putOff();
  },
};
