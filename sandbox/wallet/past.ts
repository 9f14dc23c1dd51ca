import { daysAgo } from '../world/dates.ts';
import type { World } from '../world/index.ts';
import { type Booking, ledgerOf } from '../world/ledger.ts';
import { MARIA, seeded } from '../world/people.ts';
import { accountOf } from '../world/walletAccounts.ts';

/**
 * What Maria did with her wallet in the last weeks. A service that keeps a list of its own takes its lines
 * from here into its own `past`, so that its list and the wallet agree.
 */
export function recallPast(world: World) {
  const ledger = ledgerOf(world);
  const maria = accountOf(world, seeded(world, MARIA));
  const pay = (days: number, service: string, title: string, phrase: string, amount: number, more?: Partial<Booking>) =>
    ledger.charge(maria, { service, title, phrase, amount, details: {}, ...more }, daysAgo(days));

  pay(17, 'zarvikmart', 'Groceries', 'Order from Sariwa Mart', 1_042_25, { details: { Shop: 'Sariwa Mart' } });
}
