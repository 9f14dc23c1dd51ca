import { store } from '@/store';
import { isSessionExpired } from '@/utils/sessionLifecycle';
import { navigationRef } from '../navigation/navigationRef';
import type { AppNavigation } from '../navigation/types';
import { showPaidMessage } from './paymentMessages';
import { createScreenCloser, PIN_SCREEN_NAMES } from './paymentPinScreens';
import type { Payment, PaymentStep } from './types';
import { removeInForeground, type UnconfirmedPayment } from './unconfirmedPayments';

/** A payment, and what its `reserve` has returned. */
export interface ReservedPayment<Reservation, Result> {
  payment: Payment<Reservation, Result>;
  dedupeKey: string;
  reservation: Reservation;
  /** The service's references from before the first try. Undefined if they couldn't be fetched. */
  knownRecords: Promise<string[] | undefined>;
  /** Set from the first try until its outcome is known. */
  unconfirmedPayment?: UnconfirmedPayment;
  /** How many retries were refused, also for a wrong PIN, while the outcome of the first try was unknown. */
  refusedRetries: number;
}

/** A payment that was sent and whose outcome isn't shown yet. */
export interface SentPayment<Reservation, Result> {
  payment: Payment<Reservation, Result>;
  /** Missing if another screen has sent the payment, or if the app has restarted since. */
  reservation?: Reservation;
  /** Closes the payment's screens. Call it once the outcome is known. */
  closeScreens: () => void;
}

/** Two payments with the same key are the same one: the user has pressed twice, or retries. */
export const dedupeKeyOf = ({ amount, dedupeKey }: Pick<Payment<never, never>, 'amount' | 'dedupeKey'>) =>
  JSON.stringify([amount, dedupeKey]);

/** The state that the payments of one screen share. Only one of their steps runs at a time. */
export function createPaymentScreenState<Reservation, Result>(
  navigation: AppNavigation,
  onStep: (step: PaymentStep) => void,
) {
  const who = store.getState().session.user.id;
  const { unmountCount } = navigationRef;

  const screen = {
    navigation,
    step: 'idle' as PaymentStep,
    /** After unmounting, no more money is reserved, but the outcome of a sent payment still shows. */
    isUnmounted: false,
    /** The current payment, from its reservation until its outcome is known. */
    reservedPayment: undefined as ReservedPayment<Reservation, Result> | undefined,
    /** The key of the last paid payment. If the screen stays open, it must not pay the same one twice. */
    paidDedupeKey: undefined as string | undefined,

    payerOf: ({ service }: Payment<Reservation, Result>) => ({ who, service }),

    /** Runs `work` as the given step. Does nothing if another step is still running. */
    async runUnlessBusy(step: PaymentStep, work: () => Promise<void>) {
      if (screen.step !== 'idle') return;
      screen.setStep(step);
      try {
        await work();
      } finally {
        screen.setStep('idle');
      }
    },

    setStep(step: PaymentStep) {
      screen.step = step;
      onStep(step);
    },

    /**
     * Returns the function that closes the payment's screens. Call this before the payment is sent, because another
     * payment may open the same screens later.
     */
    createScreenCloserFor: ({ closes = [] }: Payment<Reservation, Result>) =>
      createScreenCloser(navigation, [...closes, ...PIN_SCREEN_NAMES]),

    /** Opens the receipt, or only shows a message if the app has closed the payment's screens. */
    showReceipt(payment: Payment<Reservation, Result>, result: Result) {
      const isClosed = isSessionExpired() || navigationRef.unmountCount > unmountCount;
      return isClosed ? showPaidMessage(payment) : payment.onPaid(result);
    },

    /**
     * Closes the payment's screens and shows the outcome. The payment stays unconfirmed until the app is in the
     * foreground.
     */
    async finish(
      { payment, closeScreens }: SentPayment<Reservation, Result>,
      unconfirmedPayment: UnconfirmedPayment | undefined,
      showOutcome: () => unknown,
    ) {
      screen.reservedPayment = undefined;
      if (payment.takesMoney !== false) screen.paidDedupeKey = dedupeKeyOf(payment);
      closeScreens();
      await Promise.all([showOutcome(), unconfirmedPayment && removeInForeground(unconfirmedPayment)]);
    },
  };
  return screen;
}

export type PaymentScreenState<Reservation, Result> = ReturnType<typeof createPaymentScreenState<Reservation, Result>>;
