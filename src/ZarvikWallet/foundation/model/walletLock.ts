import { store } from '@/store';
import { lastSetBack, steadyNow } from '@/utils/steadyNow';
import { idlePeriod } from './idlePeriod';

/** The moment in which the wallet locks, unless one of its screens is touched before. */
let end = 0;
/** Screens that were opened before this moment belong to a visit that is over. */
let lockedBefore = 0;
let knownSetBack = 0;

/** The time. A clock that was set back hides how long the wallet has stood open, so that ends the visit, too. */
function look(): number {
  const now = steadyNow();
  if (lastSetBack() !== knownSetBack) {
    knownSetBack = lastSetBack();
    lockedBefore = knownSetBack;
    end = Math.min(end, knownSetBack);
  }
  return now;
}

const period = () => idlePeriod(store.getState().zarvikWallet.constants.logoutSessionMinutes);

/** All wallet screens of one visit share its end. Whoever opens one later, to pay, doesn't open the others with it. */
export const walletLock = {
  /**
   * Opening a screen is a touch too. It may be told late, as a screen has nothing to hide while it loads or has failed,
   * and more than once.
   */
  countOpening(openedAt: number) {
    look();
    if (openedAt >= end) lockedBefore = openedAt;
    end = Math.max(end, openedAt + period());
  },

  isLocked: (openedAt: number) => look() >= end || openedAt < lockedBefore,

  /** Gives the time that is left. */
  putOff(): number {
    const left = period();
    end = look() + left;
    return left;
  },

  /** A touch on a screen that never locks. An open wallet stays open, a locked one locked. */
  keepOpen() {
    if (look() < end) walletLock.putOff();
  },

  /** Somebody has just proved who they are: what they had open before can be seen again. */
  unlock() {
    lockedBefore = 0;
    walletLock.putOff();
  },
};
