import { daysAgo } from '../world/dates.ts';
import type { World } from '../world/index.ts';
import { ledgerOf } from '../world/ledger.ts';
import { MARIA, seeded } from '../world/people.ts';
import { accountOf } from '../world/walletAccounts.ts';
import { billerOf, feesOf } from './billers.ts';
import { bookingOf } from './payments.ts';
import { billsOf, transactionOf } from './transactions.ts';

const PAID = [
  [31, 'Luzon Power', '1023456789', 1_200_00],
  [14, 'FiberLink', '880012345678', 600_00],
] as const;

/** The bills that Maria has paid, in her wallet and in this service's own list. */
export function recallBills(world: World) {
  const person = seeded(world, MARIA);
  for (const [days, name, destinationNumber, amount] of PAID) {
    const biller = billerOf(name);
    const booking = bookingOf(biller, amount + feesOf(biller));
    const entry = ledgerOf(world).charge(accountOf(world, person), booking, daysAgo(days, '19:20'));
    const destination = { destinationNumber, destinationIdentifier: 'Maria Santos' };
    billsOf(world).transactions.push(
      transactionOf(entry, { person, biller, destination, fund: {}, balance: person.wallet.balance }),
    );
  }
}
