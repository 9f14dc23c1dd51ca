import { beforeEach, expect, test } from 'vitest';
import { createWorld, type World } from './index.ts';
import { type Grant, type Ledger, ledgerOf, type Payment } from './ledger.ts';
import { personByMobile } from './people.ts';
import { accountOf, type WalletAccount } from './walletAccounts.ts';

const BILL = {
  service: 'zarvikbills',
  title: 'Pay Bills',
  phrase: 'Payment to Luzon Power',
  amount: 115_00,
  details: { Biller: 'Luzon Power' },
};

let world: World;
let ledger: Ledger;
let maria: WalletAccount;
beforeEach(() => {
  world = createWorld();
  ledger = ledgerOf(world);
  maria = accountOf(world, personByMobile(world, '+639171234567')!);
});

function paymentOf({ id, hash, booking }: Grant, changes: Partial<Payment> = {}): Payment {
  const { reference, amount, details } = booking;
  return { id, hash, TPIN: '123456', OTP: '', reference, amount, details, terms: 'electricity', ...changes };
}

const commit = (payment: Payment, account = maria) =>
  ledger.commit(account, payment, ({ reference }) => ({ reference }));

test('a grant takes its amount once, and the entry stands on top of the history', () => {
  const grant = ledger.reserve(maria, BILL);
  expect(ledger.balance(maria)).toBe(5_000_00);
  const receipt = commit(paymentOf(grant));
  expect(ledger.balance(maria)).toBe(4_885_00);
  expect(ledger.history(maria)[0]).toMatchObject({ ...BILL, amount: -115_00, ...receipt });
});

test('the same payment again, after its answer was lost, takes nothing and gives the first receipt', () => {
  const payment = paymentOf(ledger.reserve(maria, BILL));
  const receipt = commit(payment);
  expect(commit(payment)).toEqual(receipt);
  expect(() => commit({ ...payment, terms: 'another bill' })).toThrow('already made this payment');
  expect(() => commit({ ...payment, TPIN: '000000' })).toThrow('Invalid TPIN');
  expect(ledger.balance(maria)).toBe(4_885_00);
});

test.each<[string, Partial<Payment>]>([
  ['hash', { hash: 'f00d' }],
  ['id', { id: '99' }],
  ['amount', { amount: 1_00 }],
  ['reference', { reference: 'ZV0' }],
  ['details', { details: { Biller: 'Somebody else' } }],
])('a payment with another %s than was reserved is refused', (_, change) => {
  const grant = ledger.reserve(maria, BILL);
  expect(() => commit(paymentOf(grant, change))).toThrow('not the one that was confirmed');
  expect(ledger.balance(maria)).toBe(5_000_00);
});

test('a reference is charged once, also when it was reserved twice', () => {
  const [slow, quick] = [1, 2].map(() => ledger.reserve(maria, { ...BILL, reference: 'ZV1' })) as [Grant, Grant];
  commit(paymentOf(quick));
  expect(() => commit(paymentOf(slow))).toThrow('already made this payment');
  expect(() => ledger.reserve(maria, { ...BILL, reference: 'ZV1' })).toThrow('already made this payment');
  expect(ledger.balance(maria)).toBe(4_885_00);
});

test("nobody else can use a person's grant", () => {
  const grant = ledger.reserve(maria, BILL);
  const rico = accountOf(world, personByMobile(world, '+639170000007')!);
  expect(() => commit(paymentOf(grant), rico)).toThrow('not the one that was confirmed');
});

test('the whole balance can be spent, and not a centavo more', () => {
  const all = ledger.reserve(maria, { ...BILL, amount: 5_000_00 });
  const another = ledger.reserve(maria, { ...BILL, amount: 1 });
  expect(() => ledger.reserve(maria, { ...BILL, amount: 5_000_01 })).toThrow('does not have enough balance');
  commit(paymentOf(all));
  expect(ledger.balance(maria)).toBe(0);
  expect(() => commit(paymentOf(another))).toThrow('does not have enough balance');
  expect(ledger.balance(maria)).toBe(0);
});

test('when the service cannot write its receipt, nothing is taken', () => {
  const payment = paymentOf(ledger.reserve(maria, BILL));
  const failing = () => {
    throw new Error('no paper');
  };
  expect(() => ledger.commit(maria, payment, failing)).toThrow('no paper');
  expect(ledger.balance(maria)).toBe(5_000_00);
  commit(payment);
  expect(ledger.balance(maria)).toBe(4_885_00);
});

test('a grant that asks for a code takes the code, not the PIN', () => {
  ledger.validator = 'OTP';
  maria.tpin.value = '246810';
  const grant = ledger.reserve(maria, BILL);
  expect(() => commit(paymentOf(grant, { TPIN: '246810', OTP: '' }))).toThrow('Invalid OTP');
  commit(paymentOf(grant, { TPIN: '', OTP: '123456' }));
  expect(ledger.balance(maria)).toBe(4_885_00);
});
