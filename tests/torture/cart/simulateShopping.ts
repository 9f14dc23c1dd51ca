import { expect, vi } from 'vitest';
import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import { removeItem, setItem } from '@/platform/storage';
import { store } from '@/store';
import { runSignOutHandlers } from '@/utils/sessionLifecycle';
import { foodAccountOf } from '../../../sandbox/food/accounts.ts';
import type { Person, World } from '../../../sandbox/world/index.ts';
import { ledgerOf } from '../../../sandbox/world/ledger.ts';
import { MARIA, seededPerson, signIn } from '../../../sandbox/world/people.ts';
import { accountOf } from '../../../sandbox/world/walletAccounts.ts';
import type { Backend } from '../backend.ts';
import { Network } from '../network.ts';
import { pick, seededRandom } from '../random.ts';
import { takeStep } from '../simulation.ts';
import { CartAudit } from './cartAudit.ts';
import type { Sender } from './foodApp.ts';
import { SandboxCart } from './sandboxCart.ts';
import { TPIN, User } from './user.ts';

const CHAOS_STEPS = 70;
const RECOVERY_STEPS = 150;

/**
 * Maria Santos fills her cart and orders with random actions on an unreliable network, while her other phone adds
 * dishes. Then the network recovers, she orders the rest of the cart, and it has to be empty in the end.
 */
export async function simulateShopping({ world, sendRequest }: Backend, seed: number, eventLog: string[]) {
  const random = seededRandom(seed);
  const log = (event: string) => void eventLog.push(event);
  const maria = seededPerson(world, MARIA);
  const [wallet, ledger] = [accountOf(world, maria), ledgerOf(world)];
  const audit = new CartAudit();
  const sandboxCart = new SandboxCart(world, maria, audit, log);
  const network = new Network<Sender>(sendRequest, random, {
    aroundRequest: sandboxCart.processRequest,
    onOutcome: (_, outcome) => outcome !== 'success' && log(`  (${outcome})`),
  });
  const paysByWallet = random() < 0.3;
  const failureRate = pick(random, [0.1, 0.3, 0.3, 0.5]);
  const user = new User({
    account: foodAccountOf(world, maria)!,
    audit,
    getBalance: () => ledger.balance(wallet),
    log,
    network,
    onSend() {
      // This test is about unconfirmed orders, so an order and its look-up fail more often.
      if (network.failureRate > 0) network.failureRate = pick(random, [failureRate, 0.9]);
    },
    paysByWallet,
    random,
    sandboxCart,
  });

  async function performAction(action: () => unknown) {
    await takeStep(action);
    if (user.errors.length > 0) throw user.errors[0];
  }

  vi.stubGlobal('fetch', network.fetch);
  try {
    wallet.tpin.value = TPIN;
    ledger.validator = 'TPIN';
    ledger.credit(wallet, { service: 'cashIn', title: 'Cash In', phrase: '', amount: 45_000_00, details: {} });
    await network.withoutFaults(() => startSession(world, maria));

    network.failureRate = failureRate;
    network.lateArrivalRate = pick(random, [1, 0.05]);
    network.brokenQuery = pick(random, [undefined, undefined, undefined, 'getTransactions']);
    for (let count = 0; count < CHAOS_STEPS; count += 1) {
      await performAction(user.actRandomly);
      if (!user.app.isBusy) network.failureRate = failureRate;
    }

    log('The network recovers');
    network.failureRate = 0;
    network.brokenQuery = undefined;
    const { placedOrderCount } = user.app;
    for (let count = 0; count < RECOVERY_STEPS && !user.hasOrderedCart; count += 1)
      await performAction(() => user.orderCart(placedOrderCount));
    expect([user.hasOrderedCart, sandboxCart.lines], 'an order is placed, and the cart is empty').toEqual([true, []]);
  } finally {
    user.restart();
    network.senderStorage.disable();
  }
}

async function startSession(world: World, person: Person) {
  runSignOutHandlers();
  // Clears the data of the previous run. Otherwise the same seed would behave differently when it is run alone.
  store.dispatch({ type: 'DESTROY_SESSION' });
  for (const key of ['OPEN_PAYMENTS', 'KNOWN_RECORDS', 'ORDERED_CART'] as const) await removeItem(key);
  await setItem('accessToken', signIn(world, person));
  const { getUserSession } = await AUTH_CLIENT.request(GET_USER_SESSION, { input: { userId: person.id } });
  store.dispatch({ type: 'CREATE_SESSION', payload: getUserSession });
  store.dispatch({ type: 'SET_ZARVIKFOOD_CUSTOMER_INFO', payload: foodAccountOf(world, person)! });
}
