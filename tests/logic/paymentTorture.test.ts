import { afterAll, expect, test, vi } from 'vitest';
import { createPaymentFlow } from '@/common/payment/paymentFlow';
import { BillsErrorUtility } from '@/common/wallet/billsLoadErrors';
import { TransactionUtility } from '@/common/wallet/errorHandling';
import { WalletUtility } from '@/common/wallet/WalletUtility';
import type { SessionUser } from '@/graphql/auth/session';
import type { BillsTransaction } from '@/graphql/billsload/transactions';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as WALLET } from '@/graphql/clients';
import { type RequestError, toRequestError } from '@/graphql/requestError';
import { POST_VERIFY_ACCOUNT_TPIN } from '@/graphql/wallet/pins';
import { removeItem, setItem } from '@/platform/storage';
import { type BillGrant, postBill, purchaseOf, reserveBill, totalOf } from '@/ZarvikBills/model/billPayment';
import type { BillsPaymentData } from '@/ZarvikBills/model/entry';
import { type Sandbox, startSandbox } from '../../sandbox/server.ts';
import { ledgerOf, toPesos } from '../../sandbox/world/ledger.ts';
import { personByMobile, signIn } from '../../sandbox/world/people.ts';
import { accountOf } from '../../sandbox/world/walletAccounts.ts';
import { fillInForm, pressNext } from './bill.ts';
import { pause, pick, type Random, randomFrom, unreliableNetwork } from './unreliableNetwork.ts';

// A failure names its own seed: `SEED=<that> RUNS=1` plays it again.
const SEED = Number(process.env.SEED ?? Math.floor(Math.random() * 1_000_000));
const RUNS = Number(process.env.RUNS ?? 300);
const timeout = 20_000 + RUNS * 200;

/** As far as a payment looks at her. */
const MARIA = { username: '+639171234567', person: { firstName: 'Maria', lastName: 'Santos' } } as SessionUser;

afterAll(() => vi.unstubAllGlobals());

test(`the wallet agrees with what ${RUNS} people were told, from seed ${SEED}`, { timeout }, async () => {
  const endings = { paid: 0, 'paid without knowing': 0, 'not paid': 0 };
  for (let run = 0; run < RUNS; run += 1) endings[await payOneBill(SEED + run)] += 1;
  console.log(`Payments from SEED=${SEED}:`, endings);
});

async function payOneBill(seed: number) {
  const random = randomFrom(seed);
  const story: string[] = [];
  const sandbox = await startSandbox();
  const network = unreliableNetwork(sandbox, random, (event) => story.push(event));
  vi.stubGlobal('fetch', network.fetch);
  try {
    const maria = personByMobile(sandbox.world, MARIA.username)!;
    const account = accountOf(sandbox.world, maria);
    const ledger = ledgerOf(sandbox.world);
    await setItem('accessToken', signIn(sandbox.world, maria));
    await removeItem('OPEN_PAYMENTS');
    const before = ledger.history(account).length;
    const bill = await fillInForm(random);

    network.trouble = pick(random, [0, 0.1, 0.3, 0.6]);
    const told = await holdPhone(sandbox, bill, random, (event) => story.push(event));
    await network.quiet();
    network.trouble = 0;

    const charges = ledger.history(account).slice(0, -before);
    const commits = sandbox.requests.filter(({ operation }) => operation.match(/^postBills(Transaction|SSS)$/));
    expect(commits.length, 'payments sent').toBeLessThanOrEqual(told.pins);
    expect(charges.length, 'charges').toBeLessThanOrEqual(1);
    if (told.receipt) {
      expect(charges[0], 'the charge behind the receipt').toMatchObject({
        reference: told.receipt.referenceNumber,
        amount: -totalOf(bill),
      });
    }
    if (!charges[0]) return 'not paid';
    if (!told.receipt) expect(told.leftOpen, 'a charge after nothing but refusals').toBe(true);
    const { wallet, transactions } = await WalletUtility.RefreshWallet();
    expect(transactions[0]?.node).toMatchObject({ refNo: charges[0].reference });
    expect(wallet.balance).toBe(toPesos(ledger.balance(account)));
    return told.receipt ? 'paid' : 'paid without knowing';
  } catch (fault) {
    throw new Error(`SEED=${seed} RUNS=1 plays this again:\n${story.join('\n')}\n${fault}`, { cause: fault });
  } finally {
    await sandbox.close();
  }
}

interface Told {
  /** How many PINs the wallet accepted. */
  pins: number;
  receipt?: BillsTransaction;
  /** Some answer about the payment itself got lost, so nobody was told how it ended. */
  leftOpen: boolean;
}

/** Somebody hasty with a bill to pay, until they have a receipt or lose patience. */
async function holdPhone(
  sandbox: Sandbox,
  bill: BillsPaymentData,
  random: Random,
  log: (event: string) => void,
): Promise<Told> {
  const told: Told = { pins: 0, leftOpen: false };
  const account = accountOf(sandbox.world, personByMobile(sandbox.world, MARIA.username)!);
  let screen = 'elsewhere' as 'summary' | 'pin' | 'receipt' | 'elsewhere';
  let patience = 40;
  /** The two processing overlays, the payment's and the PIN screen's. Nobody gets past them. */
  const overlay = { paying: false, verifying: false };
  const isCovered = () => overlay.paying || overlay.verifying;
  let give: (pin: string) => Promise<void> = async () => {};

  const newFlow = (paymentData: BillsPaymentData) =>
    createPaymentFlow<BillGrant, BillsTransaction>(() => ({
      purchase: purchaseOf(paymentData, MARIA),
      reserve: () => reserveBill(paymentData, 500_000),
      commit: (grant, pin) => postBill(paymentData, grant, pin, MARIA),
      askProof: (_, givePin) => {
        expect(screen, 'where a PIN is asked for').toBe('summary');
        screen = 'pin';
        give = givePin;
      },
      onBusy: (busy) => {
        overlay.paying = busy;
      },
      onPaid: (receipt) => {
        log('Receipt');
        told.receipt = receipt;
        screen = 'receipt';
      },
      onReserveFailed: (error) => BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt }),
      onCommitFailed: (error) => {
        if (isLeftOpen(error)) told.leftOpen = true;
        const onPress = () => navigation.navigate('ZarvikBillsHome');
        BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt, onPress });
      },
    }));
  let flow: ReturnType<typeof newFlow> | undefined;

  /** From the home through the form, which checks the entry again. */
  async function startAnew() {
    log('Form');
    const paymentData = await pressNext(bill).catch(() => undefined);
    if (!paymentData || screen !== 'elsewhere') return;
    flow = newFlow(paymentData);
    screen = 'summary';
  }

  const navigation = {
    navigate: (name: string) => {
      if (name !== 'ZarvikWalletTPINValidator') leave();
    },
    push: () => {},
    replace: () => {},
    pop: back,
  };

  function prompt({ title, message, onPress }: { title?: string; message?: string; onPress?: () => void }) {
    log(`"${title}: ${message}"`);
    // The phone's back button closes a prompt without its follow-up step.
    if (random() < 0.5) onPress?.();
  }

  function back() {
    if (isCovered() || (screen !== 'pin' && screen !== 'summary')) return;
    log('Back');
    if (screen === 'summary') return leave();
    screen = 'summary';
    flow?.proofClosed();
  }

  async function enterPin(pin: string) {
    if (screen !== 'pin' || isCovered()) return;
    log(`PIN ${pin}`);
    overlay.verifying = true;
    try {
      await WALLET.request(POST_VERIFY_ACCOUNT_TPIN, { input: { tpin: pin } }, 'no-cache');
    } catch (fault) {
      overlay.verifying = false;
      const setErrorMessage = (text: string) => log(`"${text}"`);
      TransactionUtility.StandardErrorHandling({ error: toRequestError(fault), setErrorMessage, navigation, prompt });
      return;
    }
    overlay.verifying = false;
    if (screen !== 'pin') return;
    told.pins += 1;
    // What is changed on another phone now is only noticed when the money is taken.
    if (random() < 0.1) changePin();
    await Promise.all(random() < 0.1 ? [give(pin), give(pin)] : [give(pin)]);
  }

  function changePin() {
    log('A new PIN');
    account.tpin = { value: pick(random, ['123456', '024680', '975310']), misses: 0 };
  }

  const confirm = () => {
    log('Confirm');
    return flow?.pay();
  };
  const enterRightPin = () => enterPin(account.tpin.value!);
  const enterWrongPin = () => enterPin('111111');
  const confirmTwice = () => Promise.all([confirm(), confirm()]);
  const choices: Record<typeof screen, (() => unknown)[]> = {
    summary: [confirm, confirm, confirm, confirm, confirm, confirmTwice, confirmTwice, changePin, back],
    pin: [enterRightPin, enterRightPin, enterRightPin, enterRightPin, enterWrongPin, back],
    elsewhere: [startAnew, startAnew, startAnew, giveUp],
    receipt: [],
  };

  function leave() {
    screen = 'elsewhere';
    flow?.leave();
  }

  function giveUp() {
    log('Enough');
    patience = 0;
  }

  function openPush() {
    log('An opened push leads away');
    leave();
  }

  /** What happens while something else is still under way. */
  async function fidget() {
    while (random() < 0.4) {
      await pause(random() * 6);
      if (random() < 0.05) return openPush();
      if (screen === 'summary') await confirm();
      else back();
    }
  }

  while (patience > 0 && !told.receipt) {
    patience -= 1;
    await Promise.all([pick(random, choices[screen])(), fidget()]);
  }
  return told;
}

function isLeftOpen({ networkError, graphQLErrors }: RequestError): boolean {
  return Boolean(networkError) || graphQLErrors[0]?.code === 'INTERNAL_SERVER_ERROR';
}
