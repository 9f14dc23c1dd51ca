import { randomBytes } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { ServiceError } from '../service.ts';
import { stateOf, type World } from './index.ts';
import { createHistory } from './ledgerHistory.ts';
import { checkCode, checkTpin, requireActive, sendCode, type WalletAccount } from './walletAccounts.ts';

/** What a service wants to book. */
export interface Booking {
  /** The number that the person finds on the receipt and in the wallet; by default a new one. */
  reference?: string;
  /** Who books it: "zarvikbills", "zarvikload", "zarvikfood", "cashIn", "sendMoney", ... */
  service: string;
  title: string;
  phrase: string;
  /** In centavos. In the ledger, money that left the wallet is below zero. */
  amount: number;
  /** Shown with the transaction, label by label. */
  details: Record<string, string>;
}

export interface Entry extends Required<Booking> {
  id: string;
  accountId: string;
  createdAt: Date;
}

/** The leave to take one amount once, for whoever proves to own the wallet. */
export interface Grant {
  id: string;
  hash: string;
  /** Which proof the payment needs. */
  validator: 'TPIN' | 'OTP';
  booking: Required<Booking>;
}

export interface Payment {
  id: string;
  hash: string;
  TPIN: string;
  OTP: string;
  /** These three as they were reserved. */
  reference: string;
  amount: number;
  details: Record<string, string>;
  /** What else the payment says, such as whose bill it is. A repeated payment has to say the same. */
  terms: unknown;
}

interface Settlement {
  terms: unknown;
  receipt: unknown;
}

/** The one book of all wallets. Entries are only ever added; balances and lists follow from them. */
export class Ledger {
  /** The proof that new grants ask for. */
  validator: Grant['validator'] = 'TPIN';
  private readonly entries: Entry[] = [];
  private written = 0;
  private readonly grants = new Map<string, Grant & { accountId: string; settled?: Settlement }>();

  balance({ id }: WalletAccount): number {
    return this.entries.reduce((sum, entry) => (entry.accountId === id ? sum + entry.amount : sum), 0);
  }

  /** Newest first. */
  history({ id }: WalletAccount): Entry[] {
    return this.entries.filter((entry) => entry.accountId === id).reverse();
  }

  /** Adds money, or what happened before this world began. */
  book(account: WalletAccount, booking: Booking, createdAt?: Date) {
    this.entries.push(this.entry(account, booking, createdAt));
  }

  reserve(account: WalletAccount, booking: Booking): Grant {
    requireActive(account);
    if (!account.tpin.value) throw new ServiceError('Set up your TPIN in your zarvikwallet first.');
    this.requireUnpaid(booking);
    this.requireBalance(account, booking.amount);
    const id = String(this.grants.size + 1);
    const grant: Grant = {
      id,
      hash: randomBytes(32).toString('hex'),
      validator: this.validator,
      booking: withReference(booking),
    };
    if (grant.validator === 'OTP') sendCode(account, 'payment');
    this.grants.set(id, { ...grant, accountId: account.id });
    return grant;
  }

  /**
   * Takes the reserved money and gives what `settle` makes of it. When the answer was lost and the same
   * payment comes again, nothing is taken and the first receipt is given again, so that the person learns
   * what really happened.
   */
  commit<Receipt>(account: WalletAccount, payment: Payment, settle: (entry: Entry) => Receipt): Receipt {
    requireActive(account);
    const grant = this.grants.get(payment.id);
    if (
      grant?.accountId !== account.id ||
      grant.hash !== payment.hash ||
      grant.booking.reference !== payment.reference ||
      grant.booking.amount !== payment.amount ||
      !isDeepStrictEqual(grant.booking.details, payment.details)
    ) {
      throw new ServiceError('This payment is not the one that was confirmed. Please start again.');
    }
    if (grant.validator === 'TPIN') checkTpin(account, payment.TPIN);
    else checkCode(account, 'payment', payment.OTP);
    if (grant.settled && isDeepStrictEqual(grant.settled.terms, payment.terms)) return grant.settled.receipt as Receipt;
    this.requireUnpaid(grant.booking);
    this.requireBalance(account, payment.amount);
    const entry = this.entry(account, { ...grant.booking, amount: -payment.amount });
    // The receipt comes first: when a service can't write it, nothing is taken.
    const receipt = settle(entry);
    this.entries.push(entry);
    grant.settled = { terms: payment.terms, receipt };
    return receipt;
  }

  private entry({ id }: WalletAccount, booking: Booking, createdAt = new Date()): Entry {
    this.written += 1;
    return { ...withReference(booking), id: String(this.written), accountId: id, createdAt };
  }

  /**
   * A reference is charged once, also when it was reserved twice because the first answer got lost. The code
   * ("billsPending", "loadPending", "fundTransferPending") lets the app show this title instead of a failure.
   */
  private requireUnpaid({ reference, service }: Booking) {
    if (!this.entries.some((entry) => entry.reference === reference)) return;
    throw new ServiceError(
      'You have already made this payment. Your zarvikwallet lists it with your transactions.',
      'BAD_USER_INPUT',
      { code: `${service.replace(/^zarvik/, '')}Pending`, errorTitle: 'Already Paid', errorType: 'warning' },
    );
  }

  private requireBalance(account: WalletAccount, amount: number) {
    if (!Number.isSafeInteger(amount) || amount <= 0) throw new ServiceError('Please enter a valid amount.');
    if (amount > this.balance(account)) throw new ServiceError('Account does not have enough balance.');
  }
}

export function ledgerOf(world: World): Ledger {
  return stateOf(world, createLedger);
}

function createLedger(world: World): Ledger {
  const ledger = new Ledger();
  createHistory(world, ledger);
  return ledger;
}

export function newReference(): string {
  return `ZV${randomBytes(6).toString('hex').toUpperCase()}`;
}

function withReference(booking: Booking): Required<Booking> {
  return { ...booking, reference: booking.reference ?? newReference() };
}

export const toCentavos = (pesos: number) => Math.round(pesos * 100);
export const toPesos = (centavos: number) => centavos / 100;
