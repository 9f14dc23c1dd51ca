import { store } from '@/store';
import { idlePeriod } from './idlePeriod';

/** The moment in which the wallet locks, unless one of its screens is touched before. */
let end = 0;
/** Screens that were opened before this moment belong to a visit that is over. */
let lockedBefore = 0;

const isOver = () => Date.now() >= end;

/** All wallet screens of one visit share its end. Whoever opens one later, to pay, doesn't open the others with it. */
export const walletLock = {
  /** Gives the moment of opening, by which the others know the screen. */
  openScreen(): number {
    const now = Date.now();
    if (isOver()) lockedBefore = now;
    walletLock.putOff();
    return now;
  },

  isLocked: (openedAt: number) => isOver() || openedAt < lockedBefore,

  /** Gives the time that is left. */
  putOff(): number {
    const period = idlePeriod(store.getState().zarvikWallet.constants.logoutSessionMinutes);
    end = Date.now() + period;
    return period;
  },

  /** Somebody has just proved who they are: what they had open before can be seen again. */
  unlock() {
    lockedBefore = 0;
    walletLock.putOff();
  },
};
