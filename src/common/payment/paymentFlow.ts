import { type RequestError, toRequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { pause } from '@/utils/waits';
import type { AppNavigation } from '../navigation/types';
import { openAlert, openPrompt, openZarvikAlert } from '../overlay/requests';
import { doubtFigures } from '../wallet/knownFigures';
import { hasTransactionPin } from '../wallet/transactionPin';
import {
  firstWaived,
  forgetOpen,
  lastOpen,
  ON_ITS_WAY,
  type OpenPayment,
  rememberOpen,
  waiveAllOpen,
} from './openPayments';
import { markScreens, PROOF_SCREENS } from './openScreens';
import { LOST_CONNECTION, mayHaveGoneThrough, outcomeOf, unknownWords } from './outcomes';
import type { Outcome, Payment, PaymentSettings, PaymentStep, Proof } from './types';

/** A payment with the money that was set aside for it. */
interface Reservation<Grant, Paid> {
  payment: Payment<Grant, Paid>;
  terms: string;
  grant: Grant;
  /** There from the first commit until somebody knows how that one ended. */
  open?: OpenPayment;
  /** Of second tries. */
  refusals: number;
}

/** A grant that is refused this often would lead in a circle: the next press offers "Pay Anyway". */
const HOPELESS = 2;

/** The person has waited for the commit before. On a dead line they hear that nobody can tell, and the next press looks. */
const LOOK_UP_PATIENCE = 10_000;

/** The commit that a look-up has found last. Its own answer may still come, to the screen that sent it, and is no news. */
let foundSentAt: number | undefined;

const NO_PROOF: Proof = { TPIN: '', OTP: '' };
const BOTH_PROOF_SCREENS = Object.values(PROOF_SCREENS);

const termsOf = ({ amount, terms }: Pick<Payment<never, never>, 'amount' | 'terms'>) => JSON.stringify([amount, terms]);

/** The payments of one screen, from the press to the receipt. The README beside this file has the rules. */
export function createPaymentFlow<Order, Grant, Paid>(
  settings: PaymentSettings<Order, Grant, Paid>,
  navigation: AppNavigation,
  onStep: (step: PaymentStep) => void,
) {
  type Own = Payment<Grant, Paid>;
  type Held = Reservation<Grant, Paid>;
  type Unanswered = { payment: Own; open: OpenPayment; grant?: Grant };

  const who = store.getState().session.user.id;
  let step: PaymentStep = 'idle';
  let held: Held | undefined;
  let paidTerms: string | undefined;
  let hasLeft = false;

  /** Runs one thing at a time; what is asked for meanwhile is dropped. */
  async function alone(first: PaymentStep, work: () => Promise<void>) {
    if (step !== 'idle') return;
    goTo(first);
    try {
      await work();
    } finally {
      goTo('idle');
    }
  }

  function goTo(next: PaymentStep) {
    step = next;
    onStep(next);
  }

  async function pay(order: Order) {
    const payment = settings(order, {
      navigation,
      prompt: (request) => openPrompt.set({ ...request, isAboutMoney: true }),
      alert: (request) => openAlert.set({ ...request, isAboutMoney: true }),
    });
    if (hasLeft || termsOf(payment) === paidTerms) return;
    await alone('reserving', async () => {
      if (payment.proof === 'none') return start(payment);
      const hasPin = await beforeCommit(payment, hasTransactionPin);
      if (hasPin?.value) return start(payment);
      if (hasPin) {
        navigation.navigate('ZarvikWalletRestricted', { component: 'noPin', setUpTpinCallBack: () => pay(order) });
      }
    });
  }

  async function start(payment: Own) {
    const unsure = held?.open && held;
    const payer = { who, service: payment.service };
    const open = unsure?.open ?? (await lastOpen(payer));
    // The commit of an earlier screen may be answered meanwhile. This press was made without knowing that, and is off.
    const wasJustTold = async () => open && !unsure && (await lastOpen(payer))?.sentAt !== open.sentAt;

    // What counts is when the look-up is sent, however long its answer takes.
    const isSettledByLookUp = open && payment.lookUp && Date.now() - open.sentAt > ON_ITS_WAY;
    if (open && payment.lookUp) {
      const looked = await beforeCommit(payment, () => lookUp({ payment, open, grant: unsure?.grant }));
      if (!looked || (await wasJustTold())) return;
      if (looked.value) return looked.value.tell();
    }
    const isSame = unsure?.terms === termsOf(payment) && payment.hasId !== false;
    if (unsure && isSame && unsure.refusals < HOPELESS) return askProof(unsure);

    if (payment.check && !(await beforeCommit(payment, payment.check))?.value) return;
    if (!open) return reserve(payment);
    if (await wasJustTold()) return;
    if (isSettledByLookUp) return startAfresh(payment);
    if (!hasLeft) askFirst(payment, open);
  }

  /** Finds what an unanswered commit has made. Its screens are over once somebody is told of it. */
  async function lookUp({ payment, open, grant }: Unanswered, finish = finishing(payment)) {
    const found = await payment.lookUp?.({ ...open, grant });
    if (found === undefined) return undefined;
    // It may be what the person has paid over and what has only arrived since: the last one then stays open.
    const settled = (await firstWaived({ who, service: payment.service })) ?? open;
    const isThis = payment.isThisOne?.(found) ?? true;
    return {
      isThis,
      tell() {
        foundSentAt = settled.sentAt;
        return finish(settled, () => payment.onPaid(found), isThis);
      },
    };
  }

  /** A step that takes nothing. It has no result when it failed, or when nobody waits for it any more. */
  async function beforeCommit<Value>(payment: Own, work: () => Value | Promise<Value>) {
    if (hasLeft) return undefined;
    try {
      const value = await work();
      return hasLeft ? undefined : { value };
    } catch (fault) {
      if (!hasLeft) payment.onReserveFailed(toRequestError(fault));
      return undefined;
    }
  }

  /** For a screen that knows when the network is back. Silent, and sends nothing: a press meanwhile looks for itself. */
  async function lookAgain() {
    const unsure = held;
    if (!unsure?.open || step !== 'idle') return;
    const { payment, open, grant } = unsure;
    const found = await lookUp({ payment, open, grant }).catch(() => undefined);
    if (!found || hasLeft || held !== unsure || unsure.open !== open || step !== 'idle') return;
    // That nobody can tell is no longer true.
    if (openPrompt.get()?.message === unknownWords(payment.noun)) openPrompt.set(null);
    await found.tell();
  }

  function askFirst(payment: Own, open: OpenPayment) {
    openZarvikAlert.set({
      imageType: 'warning',
      message: mayHaveGoneThrough(open.amount, payment.noun),
      buttonLeftText: 'Cancel',
      buttonRightText: 'Pay Anyway',
      onPressButtonRight: () => alone('reserving', () => startAfresh(payment)),
    });
  }

  async function startAfresh(payment: Own) {
    if (hasLeft) return;
    held = undefined;
    await waiveAllOpen({ who, service: payment.service });
    await reserve(payment);
  }

  async function reserve(payment: Own) {
    const reserved = await beforeCommit(payment, payment.reserve);
    if (!reserved) return;
    held = { payment, terms: termsOf(payment), grant: reserved.value, refusals: 0 };
    await askProof(held);
  }

  async function askProof(reservation: Held) {
    const { payment, grant } = reservation;
    if (payment.proof === 'none') return commit(reservation, NO_PROOF);
    const validator = payment.proof(grant) === 'TPIN' ? 'TPIN' : 'OTP';

    // A screen may still hold these of a grant that was replaced or paid since.
    const give = async (digits: string) => {
      if (hasLeft || held !== reservation) return;
      await alone('committing', () => commit(reservation, { ...NO_PROOF, [validator]: digits }));
    };
    const resend = async () => {
      if (held !== reservation) return;
      await alone('reserving', async () => (reservation.open ? tellUnknown(payment) : reserve(payment)));
    };
    if (payment.askProof) return payment.askProof({ grant, validator, give, resend });

    markScreens(navigation, [PROOF_SCREENS[validator === 'TPIN' ? 'OTP' : 'TPIN']])();
    if (validator === 'TPIN') {
      navigation.navigate(PROOF_SCREENS.TPIN, {
        callBackFunc: ({ pinCode }) => give(pinCode),
        errorMessage: '',
        failureWords: () => reservation.open && { title: LOST_CONNECTION, message: unknownWords(payment.noun) },
      });
    } else {
      navigation.navigate(PROOF_SCREENS.OTP, {
        callBackFunc: ({ Otp }) => give(Otp),
        errorMessage: '',
        resendRequest: payment.resends === false ? undefined : resend,
      });
    }
  }

  async function commit(reservation: Held, proof: Proof) {
    const { payment, grant } = reservation;
    goTo('committing');
    const finish = finishing(payment);
    const closeScreens = markScreens(navigation, screensOf(payment));
    if (payment.closesProofBeforeCommit) markScreens(navigation, BOTH_PROOF_SCREENS)();

    const isSecondTry = reservation.open !== undefined;
    if (payment.takesMoney !== false) {
      // Before it is sent, since the app may be closed before the answer comes.
      reservation.open = await rememberOpen(
        { who, service: payment.service, amount: payment.amount },
        reservation.open,
      );
    }
    const { open } = reservation;

    const wasFound = () => open !== undefined && open.sentAt === foundSentAt;

    let paid: Paid;
    try {
      paid = await payment.commit(grant, proof);
    } catch (fault) {
      if (wasFound()) return finish(open, () => {});
      const error = toRequestError(fault);
      const outcome = read(payment, error);
      if (outcome === 'pending') return finish(open, () => payment.onRefused(error));
      if (outcome !== 'unknown' && !isSecondTry) {
        reservation.open = undefined;
        if (open) await forgetOpen(open);
      } else if (outcome !== 'unknown') {
        reservation.refusals += 1;
      }
      if (!reservation.open || outcome === 'wrong proof') return payment.onRefused(error);
      const found = await Promise.race([
        lookUp({ payment, open: reservation.open, grant }, finish).catch(() => undefined),
        pause(LOOK_UP_PATIENCE).then(() => undefined),
      ]);
      if (wasFound()) return finish(open, () => {});
      // What was found may be an earlier order. Then this one may still be on its way, and the next press looks again.
      if (found?.isThis) return found.tell();
      if (payment.hasId === false && payment.proof !== 'none') leaveForWalletHome(closeScreens);
      return tellUnknown(payment);
    }
    await finish(open, () => wasFound() || payment.onPaid(paid));
  }

  /** Notes the payment's screens while they are still in front, for the moment when the money is known to be taken. */
  function finishing(payment: Own) {
    const closeScreens = markScreens(navigation, screensOf(payment));
    return async (open: OpenPayment | undefined, tell: () => unknown, isThisOne = true) => {
      held = undefined;
      if (isThisOne) {
        if (payment.takesMoney !== false) paidTerms = termsOf(payment);
        closeScreens();
      }
      await Promise.all([tell(), open && forgetOpen(open)]);
    };
  }

  function leaveForWalletHome(closeScreens: () => void) {
    held = undefined;
    closeScreens();
    // A fresh one, which reads the balance and the transactions again.
    navigation.navigate('ZarvikWalletHomePage');
    navigation.replace('ZarvikWalletHomePage');
  }

  return {
    pay,
    lookAgain,
    /** Says whether the paying screen is gone. Nothing more is reserved then; how a commit ends is still told. */
    setLeft(left: boolean) {
      hasLeft = left;
    },
  };
}

function screensOf({ closes = [] }: Pick<Payment<never, never>, 'closes'>) {
  return [...closes, ...BOTH_PROOF_SCREENS];
}

function read(payment: Pick<Payment<never, never>, 'takesMoney' | 'outcomeOf'>, error: RequestError): Outcome {
  if (payment.takesMoney === false) return 'refused';
  return payment.outcomeOf?.(error) ?? outcomeOf(error);
}

function tellUnknown({ noun, onUnknown }: Pick<Payment<never, never>, 'noun' | 'onUnknown'>) {
  doubtFigures();
  onUnknown?.();
  const message = unknownWords(noun);
  openPrompt.set({ type: 'warning', title: LOST_CONNECTION, message, event: 'ZARVIKBILLSLOAD', isAboutMoney: true });
}
