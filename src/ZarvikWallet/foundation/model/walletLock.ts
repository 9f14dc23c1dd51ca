import { store } from '@/store';
import { lastSetBack, steadyNow } from '@/utils/steadyNow';
import { idlePeriod } from './idlePeriod';

/** The moment in which the wallet locks, unless one of its screens is touched before. */
let end = 0;
/** Screens that were opened before this moment belong to a visit that is over. */
let lockedBefore = 0;
let knownSetBack = 0;
/** The locking screen in front, by its opening, and the moment in which one was last left. */
let front: number | undefined;
let leftAt = 0;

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
   * and more than once. But what a locked screen leads to, as a late answer does, is as locked as that one.
   */
  countOpening(openedAt: number) {
    look();
    const isSameVisit = front !== undefined || openedAt <= leftAt;
    front = openedAt;
    if (openedAt >= end && isSameVisit) return;
    if (openedAt >= end) lockedBefore = openedAt;
    end = Math.max(end, openedAt + period());
  },

  /** To be told when a screen is covered or closed. Its follower may have been told of before. */
  countLeaving(openedAt: number) {
    if (front === openedAt) front = undefined;
    leftAt = look();
  },

  /** Whether a locked screen is still in front, at the first drawing of the next one. */
  isShut: () => front !== undefined && look() >= end,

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

  /**
   * Somebody has proved who they are: what they had open before can be seen again. Gives false when the phone has slept
   * since they did, as whoever woke it may be somebody else.
   */
  unlock(provedAt = look()): boolean {
    if (look() - provedAt >= period()) return false;
    lockedBefore = 0;
    walletLock.putOff();
    return true;
  },
};
