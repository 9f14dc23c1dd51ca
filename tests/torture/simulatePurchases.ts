import { expect, vi } from 'vitest';
import {
  answerPrompt,
  answerZarvikAlert,
  currentAlert,
  currentPrompt,
  currentZarvikAlert,
} from '@/common/overlay/dialogRequests';
import type { UnconfirmedPayment } from '@/common/payment/unconfirmedPayments';
import { loadUserHash } from '@/common/session/userHash';
import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT, ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { getItem, removeItem, setItem } from '@/platform/storage';
import { store } from '@/store';
import { runSignOutHandlers } from '@/utils/sessionLifecycle';
import { ledgerOf } from '../../sandbox/world/ledger.ts';
import { MARIA, SMS_CODE, seededPerson, signIn } from '../../sandbox/world/people.ts';
import { accountOf } from '../../sandbox/world/walletAccounts.ts';
import type { Backend } from './backend.ts';
import { HeadlessApp } from './headlessApp.ts';
import { Network, type Outcome } from './network.ts';
import { PaymentAudit, type Purchase } from './paymentAudit.ts';
import { pick, seededRandom } from './random.ts';
import type { ServiceUnderTest, TestContext } from './service.ts';
import { takeStep } from './simulation.ts';

const CHAOS_STEPS = 45;
const RECOVERY_STEPS = 80;
const PAUSE_DURATION = 20 * 60_000;
/** Differs from the code in text messages, so that the test fails if the app sends one in place of the other. */
const TPIN = '024680';

/**
 * Maria Santos makes random purchases on an unreliable network, mostly from the first service. Then the network
 * recovers, and one more purchase has to succeed.
 */
export async function simulatePurchases(
  { world, sendRequest }: Backend,
  services: ServiceUnderTest[],
  seed: number,
  eventLog: string[],
) {
  const random = seededRandom(seed);
  const log = (event: string) => eventLog.push(event);
  const person = seededPerson(world, MARIA);
  const account = accountOf(world, person);
  const ledger = ledgerOf(world);
  const audit = new PaymentAudit();
  const errors: unknown[] = [];
  const network = new Network<Purchase>(sendRequest, random, { aroundRequest, onOutcome });
  const app = new HeadlessApp({ audit, network, log, catchErrors });
  const [mainService] = services as [ServiceUnderTest];

  function catchErrors<Result>(work: () => Result): Result {
    try {
      return work();
    } catch (error) {
      errors.push(error);
      throw error;
    }
  }

  /** Records the error of a promise that nothing waits for, such as the result of a press. */
  const watchPromise = (promise: unknown) => Promise.resolve(promise).catch((error) => errors.push(error));
  const createTestContext = (): TestContext => {
    return { random, world, person, user: store.getState().session.user, balance: ledger.balance(account) };
  };
  const countOrders = () =>
    services.reduce((count, service) => count + (service.orderCount?.(createTestContext()) ?? 0), 0);

  /** Processes a request, and records what it has charged. */
  async function aroundRequest(purchase: Purchase | undefined, work: () => Promise<void>) {
    const previousEntries = new Set(ledger.history(account).map(({ id }) => id));
    const previousOrderCount = countOrders();
    await work();
    const debits = ledger.history(account).filter(({ id, amount }) => amount < 0 && !previousEntries.has(id));
    const charged = debits.reduce((sum, { amount, status }) => (status === 'failed' ? sum : sum - amount), 0);
    if (charged === 0 && countOrders() <= previousOrderCount) return;
    log(`  (${purchase?.name} is charged)`);
    audit.recordCharge(purchase, charged || 'cash');
  }

  function onOutcome(purchase: Purchase | undefined, outcome: Outcome) {
    if (outcome === 'success') return;
    log(`  (${outcome})`);
    if (purchase) purchase.isUnconfirmed = true;
  }

  async function signInMaria() {
    runSignOutHandlers();
    // Clears the data of the previous run. Otherwise a seed would lead to another run when it is repeated alone.
    store.dispatch({ type: 'DESTROY_SESSION' });
    await removeItem('OPEN_PAYMENTS');
    await setItem('accessToken', signIn(world, person));
    const { getUserSession } = await AUTH_CLIENT.request(GET_USER_SESSION, { input: { userId: person.id } });
    store.dispatch({ type: 'CREATE_SESSION', payload: getUserSession });
    const { getMyAccount } = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_MY_ACCOUNT);
    store.dispatch({ type: 'SET_ZARVIKWALLET_ACCOUNT', payload: getMyAccount });
    await loadUserHash();
  }

  async function openService(service: ServiceUnderTest) {
    log(`Opens ${service.screens.at(-1)}`);
    app.open(service, await network.withoutFaults(() => service.order(createTestContext())));
  }

  function pressConfirm() {
    log('Confirm');
    watchPromise(app.payingScreen?.press());
  }

  function enterPin(isCorrect: boolean) {
    const { pinType, submitCode } = app.pinPrompt!;
    log(`${isCorrect ? 'Right' : 'Wrong'} ${pinType}`);
    // Resets the failed attempts, so that the wallet never locks.
    account.tpin.failedAttempts = 0;
    for (const code of account.codes.values()) code.failedAttempts = 0;
    app.isPinCorrect = isCorrect;
    const digits = isCorrect ? { TPIN, OTP: SMS_CODE }[pinType] : '111111';
    watchPromise(submitCode(digits));
    // A screen that is closing may send the same digits again.
    repeatLastPin = () => {
      log('The same digits once more');
      app.isPinCorrect = isCorrect;
      watchPromise(submitCode(digits));
    };
  }
  let repeatLastPin = () => {};

  function answerQuestion(paysAnyway: boolean) {
    const { buttonRightText, onPressButtonLeft, onPressButtonRight } = currentZarvikAlert.get()!;
    if (buttonRightText !== 'Pay Anyway') return answerZarvikAlert();
    log(paysAnyway ? 'Pay Anyway' : 'Cancel');
    if (paysAnyway && app.payingScreen) app.payingScreen.paysAnyway = true;
    answerZarvikAlert(paysAnyway ? onPressButtonRight : onPressButtonLeft);
  }

  const createAction = (event: string, action: () => unknown) => () => {
    log(event);
    watchPromise(action());
  };
  const goBack = createAction('Back', () => {
    if (app.payingScreen) app.payingScreen.pinPrompt = undefined;
    app.stack.goBack();
  });
  const restart = createAction('Restart', () => {
    repeatLastPin = () => {};
    app.restart();
  });
  const openPushAbove = createAction('A push opens over it', () => app.stack.push('PushedScreen'));
  const openPushAtHome = createAction('A push leads home', () => app.stack.navigate('ZarvikLandingHome'));
  const resendCode = createAction('Resend', () => app.pinPrompt?.resend?.());
  const expireCode = createAction('The code expires', () => account.codes.delete('payment'));
  // Time passes only while no request is pending, as none takes that long. A phone that sleeps between the PIN and the
  // payment isn't simulated.
  const canTimePass = () => network.isIdle && app.committingPurchases.length === 0;
  const letTimePass = createAction(
    'A while later',
    () => canTimePass() && vi.setSystemTime(Date.now() + PAUSE_DURATION),
  );
  const enterCorrectPin = () => enterPin(true);
  const enterWrongPin = () => enterPin(false);
  const openRandomService = () => openService(random() < 0.75 ? mainService : pick(random, services));
  const isAtPayingScreen = () => app.stack.top().key === app.payingScreen?.key;

  function randomAction(): unknown {
    // While the user waits for a response, the app doesn't open pushes.
    const pushActions = app.isBlocked ? [] : [openPushAbove, openPushAtHome];
    if (random() < 0.1) return pick(random, [restart, ...pushActions, repeatLastPin, letTimePass])();
    const deliveryRate = (app.isBlocked ? 0.8 : 0.3) * (network.isAwaited ? 1 : network.lateArrivalRate);
    if (!network.isIdle && random() < deliveryRate) return network.deliverOne();
    // The user can tap a second time before the overlay is visible.
    if (app.isBlocked) return isAtPayingScreen() ? pressConfirm() : repeatLastPin();
    if (currentZarvikAlert.get()) return answerQuestion(random() < 0.7);
    if (currentAlert.get()) return currentAlert.set(null);
    // Half of the prompts are closed with the phone's back button, which skips their follow-up step.
    if (currentPrompt.get()) return random() < 0.5 ? answerPrompt() : currentPrompt.set(null);
    if (app.pinPrompt) {
      const codeActions = app.pinPrompt.pinType === 'OTP' ? [resendCode, resendCode, expireCode] : [];
      return pick(random, [...Array(5).fill(enterCorrectPin), enterWrongPin, goBack, goBack, ...codeActions])();
    }
    if (isAtPayingScreen()) return pick(random, [...Array(5).fill(pressConfirm), goBack])();
    return pick(random, [openRandomService, openRandomService, goBack])();
  }

  /** Whether the correct PIN was already entered. If its screen is still open after that, a sensible user goes back. */
  let hasEnteredPin = false;
  function sensibleAction(): unknown {
    if (network.isAwaited || (!network.isIdle && random() < network.lateArrivalRate)) return network.deliverOne();
    if (app.isBlocked) return;
    if (currentZarvikAlert.get()) return answerQuestion(true);
    if (currentAlert.get()) return currentAlert.set(null);
    if (currentPrompt.get()) return answerPrompt();
    if (app.pinPrompt) {
      hasEnteredPin = !hasEnteredPin;
      return hasEnteredPin ? enterCorrectPin() : goBack();
    }
    hasEnteredPin = false;
    const { isPaid, purchase, paysAnyway, service } = app.payingScreen ?? {};
    // If even "Pay Anyway" fails, the user finds the earlier payment in the history, as a money request is paid only
    // once.
    const isDone = isPaid || (purchase && audit.isPaidBefore(purchase, paysAnyway));
    return isAtPayingScreen() && !isDone && service === mainService ? pressConfirm() : openService(mainService);
  }

  async function performAction(action: () => unknown) {
    await takeStep(action);
    if (errors.length > 0) throw errors[0];
  }

  vi.stubGlobal('fetch', network.fetch);
  const stopListening = app.listen();
  try {
    account.tpin.value = TPIN;
    ledger.credit(account, { service: 'cashIn', title: 'Cash In', phrase: '', amount: 45_000_00, details: {} });
    ledger.validator = pick(random, ['TPIN', 'TPIN', 'OTP'] as const);
    await network.withoutFaults(signInMaria);

    network.failureRate = pick(random, [0.1, 0.3, 0.3, 0.5]);
    network.lateArrivalRate = pick(random, [1, 0.05]);
    network.brokenQuery = pick(random, [undefined, undefined, mainService.history]);
    if (network.brokenQuery) log(`${network.brokenQuery} is broken`);
    for (let count = 0; count < CHAOS_STEPS; count += 1) await performAction(randomAction);

    log('The network recovers');
    network.failureRate = 0;
    const countReceipts = () => eventLog.filter((event) => event === 'Paid').length;
    const previousReceipts = countReceipts();
    const isOver = () =>
      countReceipts() > previousReceipts && network.isIdle && app.screens.every(({ step }) => step === 'idle');
    const deliverRemaining = () => network.isIdle || network.deliverOne();
    for (let count = 0; count < RECOVERY_STEPS && !isOver(); count += 1)
      await performAction(countReceipts() > previousReceipts ? deliverRemaining : sensibleAction);
    expect(countReceipts(), 'receipts with a reliable network and the correct PIN').toBeGreaterThan(previousReceipts);
    expect(isOver(), 'all requests and payments are finished').toBe(true);

    const unconfirmed: UnconfirmedPayment[] = JSON.parse((await getItem('OPEN_PAYMENTS')) ?? '[]');
    audit.checkAllShown(unconfirmed);
    const allowedFields = ['who', 'service', 'amount', 'sentAt', 'noun', 'isUnseen', 'isWaived'];
    for (const payment of unconfirmed) {
      expect(allowedFields, 'fields that the phone saves of a payment').toEqual(
        expect.arrayContaining(Object.keys(payment)),
      );
    }
  } finally {
    stopListening();
    app.restart();
    // Each enabled storage slows down all later promises.
    network.senderStorage.disable();
  }
}
