import { afterAll, expect, test } from 'vitest';
import { createPaymentFlow } from '@/common/payment/paymentFlow';
import { BillsErrorUtility } from '@/common/wallet/billsLoadErrors';
import { TransactionUtility } from '@/common/wallet/errorHandling';
import { WalletUtility } from '@/common/wallet/WalletUtility';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as WALLET } from '@/graphql/clients';
import { type RequestError, toRequestError } from '@/graphql/requestError';
import { POST_VERIFY_ACCOUNT_TPIN } from '@/graphql/wallet/pins';
import { setItem } from '@/platform/storage';
import { type Sandbox, startSandbox } from '../../sandbox/server.ts';
import { ledgerOf, toPesos } from '../../sandbox/world/ledger.ts';
import { personByMobile, signIn } from '../../sandbox/world/people.ts';
import { accountOf } from '../../sandbox/world/walletAccounts.ts';
import { type Bill, commit, type Grant, prepareBill, type Receipt, reserve } from './bill.ts';
import { pause, pick, type Random, randomFrom, unreliableNetwork } from './unreliableNetwork.ts';

// A failure names its own seed: `SEED=<that> RUNS=1` plays it again.
const SEED = Number(process.env.SEED ?? Math.floor(Math.random() * 1_000_000));
const RUNS = Number(process.env.RUNS ?? 400);

const realFetch = globalThis.fetch;
afterAll(() => {
  globalThis.fetch = realFetch;
});

test(`the wallet agrees with what ${RUNS} people were told, from seed ${SEED}`, { timeout: 60_000 }, async () => {
  const endings = { paid: 0, 'paid without knowing': 0, 'not paid': 0 };
  for (let run = 0; run < RUNS; run += 1) endings[await payOneBill(SEED + run)] += 1;
  console.log(`Payments from SEED=${SEED}:`, endings);
});

async function payOneBill(seed: number) {
  const random = randomFrom(seed);
  const story: string[] = [];
  const sandbox = await startSandbox();
  const network = unreliableNetwork(sandbox, random, (event) => story.push(event));
  globalThis.fetch = network.fetch;
  try {
    const maria = personByMobile(sandbox.world, '+639171234567')!;
    const account = accountOf(sandbox.world, maria);
    const ledger = ledgerOf(sandbox.world);
    await setItem('accessToken', signIn(sandbox.world, maria));
    const before = ledger.history(account).length;
    const bill = await prepareBill(random);

    network.trouble = pick(random, [0, 0.1, 0.3, 0.6]);
    const told = await usePhone(sandbox, bill, random, (event) => story.push(event));
    await network.quiet();
    network.trouble = 0;

    const charges = ledger.history(account).slice(0, -before);
    expect(charges.length, 'charges').toBeLessThanOrEqual(1);
    if (told.receipt) {
      expect(charges[0], 'the charge behind the receipt').toMatchObject({
        reference: told.receipt.referenceNumber,
        amount: -bill.total * 100,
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
  receipt?: Receipt;
  /** Some answer about the payment itself got lost, so nobody was told how it ended. */
  leftOpen: boolean;
}

/** Somebody hasty with the summary of a bill in front of them, until they have a receipt or go away. */
async function usePhone(sandbox: Sandbox, bill: Bill, random: Random, log: (event: string) => void): Promise<Told> {
  const told: Told = { leftOpen: false };
  const account = accountOf(sandbox.world, personByMobile(sandbox.world, '+639171234567')!);
  let screen: 'summary' | 'pin' | 'receipt' | 'elsewhere' = 'summary';
  /** The two processing overlays, the payment's and the PIN screen's. Nobody gets past them. */
  const overlay = { paying: false, verifying: false };
  const isCovered = () => overlay.paying || overlay.verifying;
  let give: (pin: string) => Promise<void> = async () => {};

  const flow = createPaymentFlow<Grant, Receipt>(() => ({
    reserve: () => reserve(bill),
    commit: (grant, pin) => commit(bill, grant, pin),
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

  const navigation = {
    navigate: (name: string) => {
      if (name !== 'ZarvikWalletTPINValidator') screen = 'elsewhere';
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
    if (isCovered()) return;
    log('Back');
    if (screen === 'pin') {
      screen = 'summary';
      flow.proofClosed();
    } else if (screen === 'summary') {
      screen = 'elsewhere';
    }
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
    return flow.pay();
  };
  const enterRightPin = () => enterPin(account.tpin.value!);
  const enterWrongPin = () => enterPin('111111');
  const choices = {
    summary: [confirm, confirm, confirm, confirm, () => Promise.all([confirm(), confirm()]), changePin, back],
    pin: [enterRightPin, enterRightPin, enterRightPin, enterRightPin, enterWrongPin, back],
  };

  async function fidget() {
    while (random() < 0.4) {
      await pause(random() * 6);
      if (screen === 'summary' && random() < 0.5) await confirm();
      else back();
    }
  }

  for (let step = 0; step < 30 && (screen === 'summary' || screen === 'pin'); step += 1) {
    await Promise.all([pick<() => unknown>(random, choices[screen])(), fidget()]);
  }
  return told;
}

function isLeftOpen({ networkError, graphQLErrors }: RequestError): boolean {
  return Boolean(networkError) || graphQLErrors[0]?.code === 'INTERNAL_SERVER_ERROR';
}
