import { store } from '@/store';
import { lastSetBack, steadyNow } from '@/utils/steadyNow';
import { idlePeriod } from './idlePeriod';

/** The moment in which the wallet locks, unless one of its screens is touched before. */
let end = 0;
/** Screens that were opened before this moment belong to a visit that is over. */
let lockedBefore = 0;
let knownSetBack = 0;
/** When the screen in front was opened, if it is one that locks, and when such a screen was last left. */
let front: number | undefined;
let leftAt = 0;

/** The time now. After the clock was set back, nobody knows how long the wallet has been open, so it locks. */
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

/** All wallet screens of one visit lock together. A screen that somebody opens later, to pay, doesn't unlock them. */
export const walletLock = {
  /**
   * Opening a screen counts as a touch. This may be called late, as a screen has nothing to hide while it loads or has
   * failed, and more than once. But what a locked screen opens, such as after a late answer, is locked too.
   */
  countOpening(openedAt: number) {
    look();
    const isSameVisit = front !== undefined || openedAt <= leftAt;
    front = openedAt;
    if (openedAt >= end && isSameVisit) return;
    if (openedAt >= end) lockedBefore = openedAt;
    end = Math.max(end, openedAt + period());
  },

  /** Called when a screen is covered or closed. `countOpening` may have been called for the next one before. */
  countLeaving(openedAt: number) {
    if (front === openedAt) front = undefined;
    leftAt = look();
  },

  /** For the first render of a screen: whether the one before it is locked and still in front. */
  isShut: () => front !== undefined && look() >= end,

  isLocked: (openedAt: number) => look() >= end || openedAt < lockedBefore,

  /** Starts the idle time again, and returns how long it is. */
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
   * Somebody has proved who they are, so their open screens can be seen again. Returns false when the phone has slept
   * since the proof: somebody else may have woken it.
   */
  unlock(provedAt = look()): boolean {
    if (look() - provedAt >= period()) return false;
    lockedBefore = 0;
    walletLock.putOff();
    return true;
  },
};
