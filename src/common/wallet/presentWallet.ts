import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { readingTime } from '@/graphql/http';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { store } from '@/store';
import { toCentavos } from '@/utils/amounts';
import { withPatience } from '@/utils/waits';
import { doubtFigures, knownWallet, takeAccount } from './knownFigures';
import { covers } from './useWalletBalance';

/** Reads the signed-in person's account, also for all who show it. */
export async function readAccount() {
  const now = readingTime();
  const { getMyAccount: account } = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_MY_ACCOUNT);
  takeAccount(account, now);
  return account;
}

/** What the wallet holds at this moment; nothing when that can't be read, or not soon. */
async function presentWallet() {
  const { at } = readingTime();
  const account = await withPatience(readAccount());
  // The next press doesn't wait for it again.
  if (!account) doubtFigures(at);
  return account?.wallet;
}

/**
 * The balance that a payment is judged by, in centavos. Money may have come since the `known` one was read, so only one
 * that is read now is too little.
 */
export async function balanceFor(total: number, known: number | undefined): Promise<number | undefined> {
  const hasWallet = Boolean(store.getState().session.user.zarvikWalletAccountId);
  if (!hasWallet || covers(known, total)) return known;
  const wallet = await presentWallet();
  return wallet && toCentavos(wallet.balance);
}

/** The message of a form about its amount, by the same rule. Without a `sendable` balance none is too much. */
export async function amountMessageByNow(messageFor: (sendable?: number) => string): Promise<string> {
  const regardless = messageFor();
  if (regardless || !messageFor(knownWallet()?.transferableBalance)) return regardless;
  return messageFor((await presentWallet())?.transferableBalance);
}
