import { expect, vi } from 'vitest';
import {
  answerPrompt,
  answerZarvikAlert,
  currentAlert,
  currentPrompt,
  currentZarvikAlert,
} from '@/common/overlay/dialogRequests.ts';
import { PIN_SCREENS } from '@/common/payment/paymentPinScreens';
import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import type { TemporaryCart, TemporaryCartItem } from '@/graphql/food/cart';
import { removeItem, setItem } from '@/platform/storage';
import { store } from '@/store';
import { runSignOutHandlers } from '@/utils/sessionLifecycle.ts';
import type { OrderOutcome } from '@/ZarvikFood/cart/model/foodPayment';
import { foodAccountOf } from '../../../sandbox/food/accounts.ts';
import { linesOf } from '../../../sandbox/food/cart.ts';
import { allOrders } from '../../../sandbox/food/orders.ts';
import { ledgerOf } from '../../../sandbox/world/ledger.ts';
import { personByMobile, signIn } from '../../../sandbox/world/people.ts';
import { accountOf } from '../../../sandbox/world/walletAccounts.ts';
import type { Backend } from '../backend.ts';
import { Network, type Outcome } from '../network.ts';
import { pick, seededRandom } from '../random.ts';
import { takeStep } from '../simulation.ts';
import { CartAudit } from './cartAudit.ts';
import { type Dish, dishOf, nameOf, type Sender, Shopper, shopOf } from './shopper.ts';

const CHAOS_STEPS = 70;
const RECOVERY_STEPS = 150;
const PAUSE_DURATION = 20 * 60_000;
const TPIN = '024680';

const ADOBO = { productid: '101-chicken-adobo', addons: [] };
/** Adobo is listed twice, so that it is chosen more often. */
const DISHES: Dish[] = [
  ADOBO,
  ADOBO,
  { ...ADOBO, addons: [10] },
  { ...ADOBO, notes: 'No onions' },
  { productid: '101-pork-sinigang', addons: [] },
  { productid: '102-chicken-inasal', addons: [] },
];

/**
 * Maria Santos fills her cart and orders with random actions on an unreliable network, while her other phone adds
 * dishes. Then the network recovers, she orders the rest of the cart, and it has to be empty in the end.
 */
export async function simulateShopping({ world, sendRequest }: Backend, seed: number, eventLog: string[]) {
  const random = seededRandom(seed);
  const log = (event: string) => eventLog.push(event);
  const person = personByMobile(world, '+639171234567')!;
  const [wallet, ledger] = [accountOf(world, person), ledgerOf(world)];
  const account = foodAccountOf(world, person)!;
  const [lines, orders] = [linesOf(world, person), allOrders(world)];
  const audit = new CartAudit();
  const errors: unknown[] = [];
  const onError = (error: unknown) => void errors.push(error);
  const logOutcome = (_: unknown, outcome: Outcome) => outcome !== 'success' && log(`  (${outcome})`);
  const network = new Network<Sender>(sendRequest, random, { aroundRequest, onOutcome: logOutcome });
  /** The ids of the lines in each order, by the order's reference. */
  const orderedLines = new Map<string, number[]>();
  const shopper = new Shopper({
    account,
    audit,
    network,
    log,
    onError,
    getCurrentLine(id) {
      const line = lines.find((each) => each.id === id);
      return line && { dish: nameOf(line), pieces: line.quantity };
    },
    getOrderedLines: (reference) => orderedLines.get(reference) ?? [],
    onOutcome: planNextSteps,
    onSend() {
      // This test is about unconfirmed orders, so the responses to an order and its look-up get lost more often.
      if (network.failureRate > 0) network.failureRate = pick(random, [failureRate, 0.9]);
    },
  });

  /** The lines that the app should show. */
  const getVisibleLines = () => lines.filter(({ id }) => !shopper.orderedLines.has(id));

  /** Processes a request, and records its order. If it arrives late, also records its changes to the cart. */
  async function aroundRequest(sender: Sender | undefined, processRequest: () => Promise<void>, isAwaited: boolean) {
    const [previousLines, previousOrderCount] = [getVisibleLines(), orders.length];
    await processRequest();
    if (orders.length > previousOrderCount) {
      log('  (it is ordered)');
      orderedLines.set(orders.at(-1)!.reference, sender?.orderedLines ?? []);
    }
    if (isAwaited || !sender?.changesCart) return;
    const currentLines = getVisibleLines();
    const changedLines = [...previousLines, ...currentLines].filter(
      (line) => !previousLines.includes(line) || !currentLines.includes(line),
    );
    const piecesOf = (cart: typeof lines, name: string) =>
      cart.reduce((sum, line) => sum + (nameOf(line) === name ? line.quantity : 0), 0);
    const addedPieces = changedLines
      .map(nameOf)
      .map((name) => [name, piecesOf(currentLines, name) - piecesOf(previousLines, name)] as const);
    if (addedPieces.length === 0) return;
    log(`  (late: ${addedPieces.join('; ')})`);
    const writtenLines = currentLines.filter((line) => !previousLines.includes(line));
    audit.recordLateArrival(
      Object.fromEntries(addedPieces),
      writtenLines.map((line) => ({ id: line.id, dish: nameOf(line), pieces: line.quantity })),
    );
  }

  /** Records the error of a promise that nothing waits for, such as the result of a press. */
  const watchPromise = (promise: unknown) => void Promise.resolve(promise).catch(onError);
  const randomQuantity = () => pick(random, [1, 2, 3]);
  const randomItem = () => pick(random, shopper.checkout!.cart!.items);
  const byWallet = random() < 0.3;
  const failureRate = pick(random, [0.1, 0.3, 0.3, 0.5]);
  /** The quantity that is selected for the open dish. */
  let quantity = 1;

  /** The same dish, possibly with other add-ons or another note. */
  function randomVariant({ productid }: Pick<Dish, 'productid'>) {
    const variants = DISHES.filter((dish) => dish.productid === productid);
    return pick(random, variants);
  }

  function openDish(dish = pick(random, DISHES), editedItem?: TemporaryCartItem) {
    quantity = randomQuantity();
    shopper.openDish(dish, editedItem);
  }
  function editItem() {
    const item = randomItem();
    openDish(pick(random, [dishOf(item), randomVariant(item)]), item);
  }
  const saveDish = (confirmsSwitch = false) => watchPromise(shopper.saveDish(quantity, confirmsSwitch));
  const openCart = () => watchPromise(shopper.openCart());
  const removeCartItem = (item = randomItem()) => watchPromise(shopper.removeItem(item));
  const placeOrder = () => watchPromise(shopper.placeOrder(byWallet, ledger.balance(wallet)));
  const goBack = () => {
    log('Back');
    shopper.closeDish();
  };

  /** After an unconfirmed order, the user may add more of the same dish, or empty the cart before that. */
  let plannedActions: (() => unknown)[] = [];
  function planNextSteps(outcome: OrderOutcome, { items }: TemporaryCart) {
    if (outcome.kind !== 'unknown') return;
    const orderedDish = dishOf(pick(random, items));
    const addMore = () => openDish(orderedDish);
    const emptyCart = items.map((item) => () => removeCartItem(item));
    plannedActions = pick(random, [[], [addMore], [addMore], [...emptyCart, addMore]]);
  }

  function restart() {
    plannedActions = [];
    shopper.restart();
  }

  /** Far above the line ids that the sandbox has used in earlier runs. */
  let lastLineId = 1_000_000;
  /** Does nothing while the cart is read, emptied or ordered, as the expected content would be unclear. */
  function otherPhoneAdds() {
    const { openedDish, isBusy } = shopper;
    const dish = pick(random, DISHES);
    const isFromOtherShop = (each: Dish) => shopOf(each) !== shopOf(dish);
    if (openedDish) {
      const { hasConfirmedSwitch, asksToSwitchRestaurant } = openedDish;
      if (hasConfirmedSwitch || asksToSwitchRestaurant || isFromOtherShop(openedDish.dish)) return;
    } else if (isBusy) return;
    if (lines.some(isFromOtherShop)) return;
    const pieces = pick(random, [1, 2]);
    const index = lines.findIndex((line) => nameOf(line) === nameOf(dish) && !shopper.orderedLines.has(line.id));
    const line = lines[index] ?? { ...dish, id: ++lastLineId, quantity: 0 };
    lines[index < 0 ? lines.length : index] = { ...line, quantity: line.quantity + pieces };
    log(`Another phone adds ${pieces} ${nameOf(dish)} (${line.id})`);
    const wasPressed = openedDish?.changedDishes?.includes(nameOf(dish));
    if (!wasPressed && openedDish?.line?.id === line.id) openedDish.line.pieces += pieces;
    audit.recordOtherPhone(nameOf(dish), pieces, line.id, Boolean(wasPressed));
  }

  function letTimePass() {
    if (!network.isIdle || shopper.isBusy) return;
    log('A while later');
    vi.setSystemTime(Date.now() + PAUSE_DURATION);
  }

  function enterPin() {
    log('PIN');
    watchPromise((shopper.stack.top().params as any).callBackFunc({ pinCode: TPIN }));
  }

  /** Answers the open dialog. Returns false if there is none. */
  function answerDialog(paysAnyway: boolean): boolean {
    const question = currentZarvikAlert.get();
    if (question?.buttonRightText === 'Pay Anyway') {
      log(paysAnyway ? 'Pay Anyway' : 'Cancel');
      answerZarvikAlert(paysAnyway ? question.onPressButtonRight : question.onPressButtonLeft);
    } else if (question) answerZarvikAlert();
    else if (currentAlert.get()) currentAlert.set(null);
    else if (currentPrompt.get()) answerPrompt();
    else return false;
    return true;
  }

  function randomAction(): unknown {
    const { openedDish, checkout, isBusy, stack } = shopper;
    if (random() < 0.12) return pick(random, [restart, otherPhoneAdds, otherPhoneAdds, letTimePass])();
    if (!network.isIdle && random() < (isBusy ? 0.9 : 0.4 * network.lateArrivalRate)) return network.deliverOne();
    if (isBusy || answerDialog(random() < 0.5)) return;
    if (stack.top().name === PIN_SCREENS.TPIN) return random() < 0.85 ? enterPin() : stack.goBack();
    if (openedDish?.asksToSwitchRestaurant) return random() < 0.7 ? saveDish(true) : goBack();
    if (openedDish && random() < 0.2) quantity = randomQuantity();
    if (openedDish && random() < 0.2) openedDish.dish = randomVariant(openedDish.dish);
    if (openedDish) return pick(random, [saveDish, saveDish, saveDish, saveDish, goBack, openCart])();
    if (plannedActions.length > 0) return plannedActions.shift()!();
    if (!checkout) return pick(random, [openCart, openDish, openDish])();
    if (!checkout.cart) return random() < 0.8 ? openCart() : shopper.closeCheckout();
    return pick(random, [placeOrder, placeOrder, placeOrder, editItem, editItem, removeCartItem, openCart, openDish])();
  }

  let isOver = false;
  /** Orders the rest of the cart. Ends the run once an order was placed and the cart is empty. */
  function sensibleAction(previousOrderCount: number): unknown {
    const { openedDish, checkout, hasSeenEmptyCart, placedOrderCount, stack } = shopper;
    if (!network.isIdle) return network.deliverOne();
    if (shopper.isBusy || answerDialog(true)) return;
    if (stack.top().name === PIN_SCREENS.TPIN) return enterPin();
    if (openedDish) return saveDish(openedDish.asksToSwitchRestaurant);
    if (checkout?.cart) return placeOrder();
    if (!hasSeenEmptyCart) return openCart();
    isOver = placedOrderCount > previousOrderCount;
    if (!isOver) openDish();
  }

  async function performAction(action: () => unknown) {
    await takeStep(action);
    if (errors.length > 0) throw errors[0];
  }

  async function signInMaria() {
    runSignOutHandlers();
    // Clears the data of the previous run. Otherwise a seed would lead to another run when it is repeated alone.
    store.dispatch({ type: 'DESTROY_SESSION' });
    for (const key of ['OPEN_PAYMENTS', 'KNOWN_RECORDS', 'ORDERED_CART'] as const) await removeItem(key);
    await setItem('accessToken', signIn(world, person));
    const { getUserSession } = await AUTH_CLIENT.request(GET_USER_SESSION, { input: { userId: person.id } });
    store.dispatch({ type: 'CREATE_SESSION', payload: getUserSession });
    store.dispatch({ type: 'SET_ZARVIKFOOD_CUSTOMER_INFO', payload: account });
  }

  vi.stubGlobal('fetch', network.fetch);
  try {
    lines.length = 0;
    orders.length = 0;
    wallet.tpin.value = TPIN;
    ledger.validator = 'TPIN';
    ledger.credit(wallet, { service: 'cashIn', title: 'Cash In', phrase: '', amount: 45_000_00, details: {} });
    await network.withoutFaults(signInMaria);

    network.failureRate = failureRate;
    network.lateArrivalRate = pick(random, [1, 0.05]);
    network.brokenQuery = pick(random, [undefined, undefined, undefined, 'getTransactions']);
    for (let count = 0; count < CHAOS_STEPS; count += 1) {
      await performAction(randomAction);
      if (!shopper.isBusy) network.failureRate = failureRate;
    }

    log('The network recovers');
    network.failureRate = 0;
    network.brokenQuery = undefined;
    const { placedOrderCount } = shopper;
    for (let count = 0; count < RECOVERY_STEPS && !isOver; count += 1)
      await performAction(() => sensibleAction(placedOrderCount));
    expect({ isOver, lines }, 'an order is placed, and the cart is empty').toEqual({ isOver: true, lines: [] });
  } finally {
    restart();
    network.senderStorage.disable();
  }
}
