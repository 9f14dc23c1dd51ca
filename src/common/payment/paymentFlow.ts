import { takingMoney } from '@/graphql/http';
import { LostConnection, type RequestError, SESSION_EXPIRED, toRequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { serviceTime } from '@/utils/serviceTime';
import { isSessionExpired } from '@/utils/sessionLife';
import { steadyNow } from '@/utils/steadyNow';
import { withPatience } from '@/utils/waits';
import type { AppNavigation } from '../navigation/types';
import { openAlert, openPrompt, openZarvikAlert } from '../overlay/requests';
import { doubtFigures } from '../wallet/knownFigures';
import { hasTransactionPin } from '../wallet/transactionPin';
import { addKnownRecords } from './knownRecords';
import {
  firstWaived,
  forgetOpen,
  lastOpen,
  ON_ITS_WAY,
  type OpenPayment,
  rememberOpen,
  waiveAllOpen,
} from './openPayments';
import { isProofInFront, markScreens, PROOF_SCREENS } from './openScreens';
import { mayHaveGoneThrough, outcomeOf, takenWords, unknownTitle, unknownWords } from './outcomes';
import type { Outcome, Payment, PaymentSettings, PaymentStep, Proof } from './types';

/** A payment with the money that was set aside for it. */
interface Reservation<Grant, Paid> {
  payment: Payment<Grant, Paid>;
  terms: string;
  grant: Grant;
  /** What stood there before the first commit; nothing when that can't be read. */
  onRecord: Promise<string[] | undefined>;
  /** There from the first commit until somebody knows how that one ended. */
  open?: OpenPayment;
  /** Of second tries. */
  refusals: number;
}

/** A grant that is refused this often would lead in a circle: the next press offers "Pay Anyway". */
const HOPELESS = 2;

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
  const payerOf = ({ service }: Own) => ({ who, service });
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
    await alone('reserving', () => start(payment, () => pay(order)));
  }

  async function start(payment: Own, again: () => void) {
    const unsure = held?.open && held;
    const payer = payerOf(payment);
    const open = unsure?.open ?? (await lastOpen(payer));
    // The commit of an earlier screen may be answered meanwhile. This press was made without knowing that, and is off.
    const wasJustTold = async () => open && !unsure && (await lastOpen(payer))?.sentAt !== open.sentAt;

    let isSettledByLookUp = false;
    if (open && payment.lookUp) {
      const askedAt = steadyNow();
      const looked = await lookUp({ payment, open, grant: unsure?.grant }).then((found) => ({ found }), toRequestError);
      if (hasLeft || (await wasJustTold())) return;
      if ('found' in looked && looked.found) return looked.found.tell();
      if ('networkError' in looked) {
        if (looked.networkError instanceof LostConnection) return payment.onReserveFailed(looked);
      } else {
        // What counts is when it was sent, however long its answer took.
        isSettledByLookUp = serviceTime() - (steadyNow() - askedAt) - open.sentAt > ON_ITS_WAY;
      }
    }
    const isSame = unsure?.terms === termsOf(payment) && payment.hasId !== false;
    if (unsure && isSame && unsure.refusals < HOPELESS) return askProof(unsure);

    const onRecord = open ? undefined : readRecords(payment);
    const ready = await isReady(payment, again);
    if (!ready) return;
    if (!open && ready !== true) return askFirst(payment, ready);
    if (!open) return reserve(payment, onRecord);
    if (await wasJustTold()) return;
    if (isSettledByLookUp) return startAfresh(payment);
    if (!hasLeft) askFirst(payment, open);
  }

  /** What has to be known before money is set aside, asked side by side. */
  async function isReady(payment: Own, again: () => void) {
    const pin = payment.proof === 'none' ? undefined : withPatience(hasTransactionPin());
    const checked = payment.check ? await beforeCommit(payment, payment.check) : { value: true };
    if (!checked?.value) return false;
    const hasPin = await pin;
    if (hasLeft) return false;
    // When nobody can tell, the service that sets the money aside does.
    if (hasPin !== false) return checked.value;
    navigation.navigate('ZarvikWalletRestricted', { component: 'noPin', setUpTpinCallBack: again });
    return false;
  }

  async function readRecords({ onRecord }: Own) {
    return onRecord ? withPatience(onRecord()) : [];
  }

  /** Finds what an unanswered commit has made. Its screens are over once somebody is told of it. */
  async function lookUp({ payment, open, grant }: Unanswered, finish = finishing(payment)) {
    if (open.isUnseen) throw new Error('Nobody knows what stood on record before');
    const found = await payment.lookUp?.({ ...open, grant });
    if (found === undefined) return undefined;
    // It may be what the person has paid over and what has only arrived since: the last one then stays open.
    const settled = (await firstWaived(payerOf(payment))) ?? open;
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

  function askFirst(payment: Own, open: Pick<OpenPayment, 'amount' | 'noun'>) {
    openZarvikAlert.set({
      imageType: 'warning',
      message: mayHaveGoneThrough(open.amount, open.noun),
      buttonLeftText: 'Cancel',
      buttonRightText: 'Pay Anyway',
      onPressButtonRight: () => alone('reserving', () => startAfresh(payment)),
    });
  }

  async function startAfresh(payment: Own) {
    if (hasLeft) return;
    held = undefined;
    await waiveAllOpen(payerOf(payment));
    await reserve(payment);
  }

  async function reserve(payment: Own, onRecord = readRecords(payment)) {
    // One that another page covers was opened by an earlier payment: going back to it would close the page that pays.
    // It closes before the new one opens, which would else pass for a page of the same visit, and be locked with it.
    if (!isProofInFront(navigation)) markScreens(navigation, BOTH_PROOF_SCREENS)();
    const reserved = await beforeCommit(payment, payment.reserve);
    if (!reserved) return;
    held = { payment, terms: termsOf(payment), grant: reserved.value, onRecord, refusals: 0 };
    await askProof(held);
  }

  async function askProof(reservation: Held) {
    const { payment, grant } = reservation;
    if (payment.proof === 'none') {
      const isStillWanted = await beforeCommit(payment, () => reservation.onRecord);
      return isStillWanted && commit(reservation, NO_PROOF);
    }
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
        failureWords: () =>
          reservation.open && { title: unknownTitle(payment.noun), message: unknownWords(payment.noun) },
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
      const onRecord = await reservation.onRecord;
      if (onRecord?.length) await addKnownRecords(payerOf(payment), onRecord);
      const { amount, noun } = payment;
      // Before it is sent, since the app may be closed before the answer comes.
      reservation.open = await rememberOpen(
        { ...payerOf(payment), amount, ...(noun === 'order' && { noun }), ...(!onRecord && { isUnseen: true }) },
        reservation.open,
      );
    }
    const { open } = reservation;

    const wasFound = () => open !== undefined && open.sentAt === foundSentAt;

    let paid: Paid;
    try {
      paid = await takingMoney(() => payment.commit(grant, proof));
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
      if (!reservation.open || outcome === 'wrong proof') {
        // The person is told just that already.
        if (isSessionExpired() && error.message === SESSION_EXPIRED) return;
        return payment.onRefused(error);
      }
      const found = await withPatience(lookUp({ payment, open: reservation.open, grant }, finish));
      if (wasFound()) return finish(open, () => {});
      // What was found may be an earlier order. Then this one may still be on its way, and the next press looks again.
      if (found?.isThis) return found.tell();
      if (payment.hasId === false && payment.proof !== 'none') leaveForWalletHome(closeScreens);
      return tellUnknown(payment, error);
    }
    await finish(open, () => wasFound() || (isSessionExpired() ? tellTaken(payment) : payment.onPaid(paid)));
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
    // Not a fresh one, which would show the wallet's content although it has locked meanwhile.
    navigation.navigate('ZarvikWalletHomePage');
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

/** In place of a receipt, when the session has ended meanwhile and all screens are about to close. */
function tellTaken({ amount, noun, takesMoney }: Pick<Payment<never, never>, 'amount' | 'noun' | 'takesMoney'>) {
  if (takesMoney === false) return;
  openPrompt.set({ type: 'success', ...takenWords(amount, noun), event: 'ZARVIKBILLSLOAD', isAboutMoney: true });
}

function tellUnknown({ noun, onUnknown }: Pick<Payment<never, never>, 'noun' | 'onUnknown'>, error?: RequestError) {
  doubtFigures();
  onUnknown?.();
  const [title, message] = [unknownTitle(noun, error), unknownWords(noun)];
  openPrompt.set({ type: 'warning', title, message, event: 'ZARVIKBILLSLOAD', isAboutMoney: true });
}
