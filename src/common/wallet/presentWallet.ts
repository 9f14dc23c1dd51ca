import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { readingTime } from '@/graphql/http';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { store } from '@/store';
import { toCentavos } from '@/utils/amounts';
import { withPatience } from '@/utils/waits';
import { doubtFigures, knownWallet, takeAccount } from './knownFigures';
import { covers } from './useWalletBalance';

/** Reads the signed-in person's account, and updates every screen that shows it. */
export async function readAccount() {
  const now = readingTime();
  const { getMyAccount: account } = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_MY_ACCOUNT);
  takeAccount(account, now);
  return account;
}

/** The wallet with its balances at this moment. Undefined when they can't be read, or not soon. */
async function presentWallet() {
  const { at } = readingTime();
  const account = await withPatience(readAccount());
  // Now the balance counts as old, so the next press doesn't wait for it again.
  if (!account) doubtFigures(at);
  return account?.wallet;
}

/**
 * The balance that decides whether somebody can pay, in centavos. If the `known` one is too small, it is read again,
 * because money may have come since.
 */
export async function balanceFor(total: number, known: number | undefined): Promise<number | undefined> {
  const hasWallet = Boolean(store.getState().session.user.zarvikWalletAccountId);
  if (!hasWallet || covers(known, total)) return known;
  const wallet = await presentWallet();
  return wallet && toCentavos(wallet.balance);
}

/** A form's message about its amount, by the same rule. Without a `sendable` balance, no amount is too high. */
export async function amountMessageByNow(messageFor: (sendable?: number) => string): Promise<string> {
  const regardless = messageFor();
  if (regardless || !messageFor(knownWallet()?.transferableBalance)) return regardless;
  return messageFor((await presentWallet())?.transferableBalance);
}
