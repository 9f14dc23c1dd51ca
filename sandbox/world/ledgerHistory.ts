import type { World } from './index.ts';
import type { Booking, Ledger } from './ledger.ts';
import { walletAccounts } from './walletAccounts.ts';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

type Past = [
  ago: number,
  service: string,
  title: string,
  phrase: string,
  pesos: number,
  details: Record<string, string>,
];

/** What Maria did with her wallet in the last weeks, oldest first. */
const MARIA: Past[] = [
  [
    31 * DAY,
    'zarvikbills',
    'Pay Bills',
    'Payment to Luzon Power',
    -1215,
    {
      Biller: 'Luzon Power',
      Category: 'Electricity',
      'Account Number': '1023456789',
      'Account Name': 'Maria Santos',
    },
  ],
  [29 * DAY, 'zarvikload', 'Buy Load', 'Load for +639171234567', -100, { Load: 'Regular 100', Network: 'Tala' }],
  [26 * DAY, 'zarvikmall', 'Shop', 'Order from Bahay Living', -899, { Shop: 'Bahay Living' }],
  [22 * DAY, 'sendMoney', 'Send Money', 'Sent to Jose Ramos', -500, { Recipient: 'Jose Ramos' }],
  [21 * DAY, 'cashIn', 'Cash In', 'Added through PayVorna', 3000, { Channel: 'PayVorna' }],
  [17 * DAY, 'zarvikmart', 'Groceries', 'Order from Sariwa Mart', -1042.25, { Shop: 'Sariwa Mart' }],
  [
    14 * DAY,
    'zarvikbills',
    'Pay Bills',
    'Payment to FiberLink',
    -615,
    { Biller: 'FiberLink', Category: 'Internet', 'Account Number': '880012345678', 'Account Name': 'Maria Santos' },
  ],
  [12 * DAY, 'zarvik', 'Delivery', 'Parcel to Quezon City', -120, { From: 'Makati', To: 'Quezon City' }],
  [9 * DAY, 'zarvikfood', 'Food', "Order from Aling Rosa's Kitchen", -345.5, { Shop: "Aling Rosa's Kitchen" }],
  [
    9 * DAY - 2 * HOUR,
    'zarvikfood',
    'Refund',
    "Cancelled order from Aling Rosa's Kitchen",
    345.5,
    { Shop: "Aling Rosa's Kitchen" },
  ],
  [6 * DAY, 'sendMoney', 'Receive Money', 'Received from Ana Villanueva', 425.25, { Sender: 'Ana Villanueva' }],
  [5 * DAY, 'cashIn', 'Cash In', 'Added through PayVorna', 2500, { Channel: 'PayVorna' }],
  [3 * DAY, 'zarvikfood', 'Food', 'Order from Kanto Grill', -289, { Shop: 'Kanto Grill' }],
  [2 * DAY, 'zarvikload', 'Buy Load', 'Load for +639170000006', -50, { Load: 'Regular 50', Network: 'Tala' }],
  [26 * HOUR, 'cashOut', 'Cash Out', 'Cash pick-up', -1000, { Provider: 'BDO', Status: 'Pending' }],
  [3 * HOUR, 'zarvik', 'Delivery', 'Parcel to Pasig', -95, { From: 'Makati', To: 'Pasig' }],
];

/** Every wallet begins with one cash-in that makes its balance come out right. */
export function createHistory(world: World, ledger: Ledger) {
  const now = Date.now();
  for (const account of walletAccounts(world).values()) {
    const past = account.owner.mobile === '+639171234567' ? MARIA : [];
    const spent = past.reduce((sum, [, , , , pesos]) => sum + Math.round(pesos * 100), 0);
    const opening = account.owner.wallet.balance - spent;
    const book = (ago: number, booking: Booking) => ledger.book(account, booking, new Date(now - ago));
    if (opening > 0) {
      const details = { Channel: 'PayVorna' };
      const phrase = 'Added through PayVorna';
      book(35 * DAY, { service: 'cashIn', title: 'Cash In', phrase, amount: opening, details });
    }
    for (const [ago, service, title, phrase, pesos, details] of past) {
      book(ago, { service, title, phrase, amount: Math.round(pesos * 100), details });
    }
  }
}
