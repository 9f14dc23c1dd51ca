import { vi } from 'vitest';
import {
  answerPrompt,
  answerZarvikAlert,
  currentAlert,
  currentPrompt,
  currentZarvikAlert,
} from '@/common/overlay/dialogRequests';
import { PIN_SCREENS } from '@/common/payment/paymentPinScreens';
import type { TemporaryCart, TemporaryCartItem } from '@/graphql/food/cart';
import type { OrderOutcome } from '@/ZarvikFood/cart/model/foodPayment';
import { pick, type Random } from '../random.ts';
import { type Dish, dishOf, FoodApp, type FoodAppDependencies, nameOf, type OpenDish, shopOf } from './foodApp.ts';

export const TPIN = '024680';
const PAUSE_DURATION = 20 * 60_000;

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

interface Dependencies extends Omit<FoodAppDependencies, 'onError' | 'onOutcome'> {
  random: Random;
  paysByWallet: boolean;
  getBalance: () => number;
}

/** The user of the app, who takes one step at a time: a random one, or the next one towards an order. */
export class User {
  readonly app: FoodApp;
  /** The errors of presses. */
  readonly errors: unknown[] = [];
  /** Whether `orderCart` is done: an order was placed, and the cart is empty. */
  hasOrderedCart = false;
  /** The quantity that is selected for the open dish. */
  private quantity = 1;
  /** What the user does next after an unconfirmed order. */
  private plannedActions: (() => unknown)[] = [];

  constructor(private readonly dependencies: Dependencies) {
    this.app = new FoodApp({
      ...dependencies,
      onError: (error) => this.errors.push(error),
      onOutcome: (outcome, cart) => this.planNextActions(outcome, cart),
    });
  }

  /** Mostly presses a random button. Or a request arrives, time passes, or the app restarts. */
  actRandomly = (): unknown => {
    const { network, random } = this.dependencies;
    const { openedDish, checkout, isBusy, stack } = this.app;
    const { restart, addOnOtherPhone, letTimePass, openCart, openDish, placeOrder, editItem, removeItem } = this;
    if (random() < 0.12) return pick(random, [restart, addOnOtherPhone, addOnOtherPhone, letTimePass])();
    if (!network.isIdle && random() < (isBusy ? 0.9 : 0.4 * network.lateArrivalRate)) return network.deliverOne();
    if (isBusy || this.answerDialog(random() < 0.5)) return;
    if (stack.top().name === PIN_SCREENS.TPIN) return random() < 0.85 ? this.enterPin() : stack.goBack();
    if (openedDish) return this.actOnDishScreen(openedDish);
    if (this.plannedActions.length > 0) return this.plannedActions.shift()!();
    if (!checkout) return pick(random, [openCart, openDish, openDish])();
    if (!checkout.cart) return random() < 0.8 ? openCart() : this.app.closeCheckout();
    return pick(random, [placeOrder, placeOrder, placeOrder, editItem, editItem, removeItem, openCart, openDish])();
  };

  /** Orders the rest of the cart. If it is empty and there was no order since `previousOrderCount`, orders a dish. */
  orderCart(previousOrderCount: number): unknown {
    const { network } = this.dependencies;
    const { openedDish, checkout, hasSeenEmptyCart, isBusy, placedOrderCount, stack } = this.app;
    if (!network.isIdle) return network.deliverOne();
    if (isBusy || this.answerDialog(true)) return;
    if (stack.top().name === PIN_SCREENS.TPIN) return this.enterPin();
    if (openedDish) return this.saveDish(openedDish.asksToSwitchRestaurant);
    if (checkout?.cart) return this.placeOrder();
    if (!hasSeenEmptyCart) return this.openCart();
    this.hasOrderedCart = placedOrderCount > previousOrderCount;
    if (!this.hasOrderedCart) this.openDish();
  }

  restart = () => {
    this.plannedActions = [];
    this.app.restart();
  };

  /** Does nothing while the cart is read, emptied or ordered, as the expected content would be unclear. */
  private addOnOtherPhone = () => {
    const { audit, random, sandboxCart } = this.dependencies;
    const { openedDish, isBusy } = this.app;
    const dish = pick(random, DISHES);
    if (openedDish) {
      const { hasConfirmedSwitch, asksToSwitchRestaurant } = openedDish;
      if (hasConfirmedSwitch || asksToSwitchRestaurant || shopOf(openedDish.dish) !== shopOf(dish)) return;
    } else if (isBusy) return;
    if (sandboxCart.lines.some((line) => shopOf(line) !== shopOf(dish))) return;
    const pieces = pick(random, [1, 2]);
    const lineId = sandboxCart.add(dish, pieces);
    const wasPressed = openedDish?.changedDishes?.includes(nameOf(dish));
    if (!wasPressed && openedDish?.line?.id === lineId) openedDish.line.pieces += pieces;
    audit.recordOtherPhone(nameOf(dish), pieces, lineId, Boolean(wasPressed));
  };

  private letTimePass = () => {
    const { log, network } = this.dependencies;
    if (!network.isIdle || this.app.isBusy) return;
    log('A while later');
    vi.setSystemTime(Date.now() + PAUSE_DURATION);
  };

  /** Answers the open dialog. Returns false if there is none. */
  private answerDialog(paysAnyway: boolean): boolean {
    const question = currentZarvikAlert.get();
    if (question?.buttonRightText === 'Pay Anyway') {
      this.dependencies.log(paysAnyway ? 'Pay Anyway' : 'Cancel');
      answerZarvikAlert(paysAnyway ? question.onPressButtonRight : question.onPressButtonLeft);
    } else if (question) answerZarvikAlert();
    else if (currentAlert.get()) currentAlert.set(null);
    else if (currentPrompt.get()) answerPrompt();
    else return false;
    return true;
  }

  private enterPin() {
    this.dependencies.log('PIN');
    this.press((this.app.stack.top().params as any).callBackFunc({ pinCode: TPIN }));
  }

  private openDish = (dish = pick(this.dependencies.random, DISHES), editedItem?: TemporaryCartItem) => {
    this.quantity = this.randomQuantity();
    this.app.openDish(dish, editedItem);
  };

  private actOnDishScreen(openedDish: OpenDish) {
    const { random } = this.dependencies;
    const { saveDish, goBack, openCart } = this;
    if (openedDish.asksToSwitchRestaurant) return random() < 0.7 ? saveDish(true) : goBack();
    if (random() < 0.2) this.quantity = this.randomQuantity();
    if (random() < 0.2) openedDish.dish = this.randomVariant(openedDish.dish);
    return pick(random, [saveDish, saveDish, saveDish, saveDish, goBack, openCart])();
  }

  private saveDish = (confirmsSwitch = false) => this.press(this.app.saveDish(this.quantity, confirmsSwitch));

  private goBack = () => {
    this.dependencies.log('Back');
    this.app.closeDish();
  };

  private openCart = () => this.press(this.app.openCart());

  private editItem = () => {
    const item = this.randomItem();
    this.openDish(pick(this.dependencies.random, [dishOf(item), this.randomVariant(item)]), item);
  };

  private removeItem = (item = this.randomItem()) => this.press(this.app.removeItem(item));

  private placeOrder = () => {
    const { getBalance, paysByWallet } = this.dependencies;
    this.press(this.app.placeOrder(paysByWallet, getBalance()));
  };

  /** After an unconfirmed order, the user may add more of the same dish, or empty the cart before that. */
  private planNextActions(outcome: OrderOutcome, { items }: TemporaryCart) {
    if (outcome.kind !== 'unknown') return;
    const { random } = this.dependencies;
    const orderedDish = dishOf(pick(random, items));
    const addMore = () => this.openDish(orderedDish);
    const emptyCart = items.map((item) => () => this.removeItem(item));
    this.plannedActions = pick(random, [[], [addMore], [addMore], [...emptyCart, addMore]]);
  }

  /** Records the error of a press. Nothing waits for its result. */
  private press(result: unknown) {
    Promise.resolve(result).catch((error) => this.errors.push(error));
  }

  private randomQuantity = () => pick(this.dependencies.random, [1, 2, 3]);

  private randomItem = () => pick(this.dependencies.random, this.app.checkout!.cart!.items);

  /** The same dish, possibly with other add-ons or another note. */
  private randomVariant({ productid }: Pick<Dish, 'productid'>) {
    const variants = DISHES.filter((dish) => dish.productid === productid);
    return pick(this.dependencies.random, variants);
  }
}
