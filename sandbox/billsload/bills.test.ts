import { print } from '@0no-co/graphql.web';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GET_ALL_BILL_ITEMS, GET_BILL_ITEM_SETTINGS } from '@/graphql/billsload/billers';
import {
  GET_FAVORITES_BILLS_ITEMS,
  PATCH_REMOVE_FAVORITE_BILL,
  POST_FAVORITE_BILL,
} from '@/graphql/billsload/favorites';
import {
  POST_BILLS_PAGIBIG,
  POST_BILLS_SSS,
  POST_BILLS_TRANSACTION,
  POST_BILLS_VALIDATE_TRANSACTION,
  POST_ZARVIKWALLET_REQUEST_MONEY,
} from '@/graphql/billsload/payments';
import { ask } from '../ask.ts';
import { type Sandbox, startSandbox } from '../server.ts';
import { ledgerOf, toPesos } from '../world/ledger.ts';
import { MARIA, type Person, seededPerson, signIn } from '../world/people.ts';
import { accountOf } from '../world/walletAccounts.ts';
import { billerOf } from './billers.ts';

let sandbox: Sandbox;
let maria: Person;
beforeEach(async () => {
  sandbox = await startSandbox();
  maria = seededPerson(sandbox.world, MARIA);
});
afterEach(() => sandbox.close());

/** Sends a request to the service. Returns the value of its only root field, or the first error. */
async function send(
  document: Parameters<typeof print>[0],
  input: Record<string, unknown>,
  person = maria,
): Promise<any> {
  const token = signIn(sandbox.world, person);
  const { data, errors } = await ask(sandbox, '/billsload/graphql', print(document), input, token);
  return errors?.[0] ?? Object.values(data!)[0];
}

const balance = () => toPesos(ledgerOf(sandbox.world).balance(accountOf(sandbox.world, maria)));

const FORM = { destinationNumber: '1234567890', destinationIdentifier: 'Maria Santos', amount: 100 };
const validate = (changes = {}) =>
  send(POST_BILLS_VALIDATE_TRANSACTION, { ...FORM, name: 'LUZON POWER', providerId: '1', ...changes });
const reserve = (Biller: string, amount: number, referenceNumber?: string) =>
  send(POST_ZARVIKWALLET_REQUEST_MONEY, {
    referenceNumber,
    amount,
    note: 'Bills payment',
    transactionType: 'bills',
    details: { Biller, Category: 'Billers' },
  });

function paymentOf(reservation: any, biller: string, changes = {}) {
  return {
    ...FORM,
    hash: reservation.hash,
    requestMoneyDetails: { requestTakeMoneyId: reservation.data.requestTakeMoneyId, TPIN: '123456', OTP: '' },
    referenceNumber: reservation.data.referenceNumber,
    senderName: 'Maria Santos',
    senderFirstName: 'Maria',
    senderMobileNumber: maria.mobile,
    billItemId: billerOf(biller).id,
    senderWalletBalance: 5000,
    senderWalletEndingBalance: 4885,
    convenienceFee: 15,
    discount: 0,
    email: 'maria.santos@example.com',
    ...changes,
  };
}

test('a bill is validated, reserved and paid; a retry after a lost response is not charged and gets the same receipt', async () => {
  const { ReferenceNumber } = await validate();
  const payment = paymentOf(await reserve('LUZON POWER', 115, ReferenceNumber), 'Luzon Power');
  sandbox.next('postBillsTransaction', 'drop');
  await expect(send(POST_BILLS_TRANSACTION, payment)).rejects.toThrow();
  expect(balance()).toBe(4885);

  const { data } = await send(POST_BILLS_TRANSACTION, payment);
  expect(balance()).toBe(4885);
  expect(data).toMatchObject({
    referenceNumber: ReferenceNumber,
    status: 1,
    amount: 100,
    convenienceFee: 15,
    providerServiceFee: 10,
    systemServiceFee: 5,
    senderWalletBalance: 5000,
    senderWalletEndingBalance: 4885,
  });
  const secondReservation = await reserve('LUZON POWER', 115, ReferenceNumber);
  expect(secondReservation).toMatchObject({ payload: { code: 'billsPending', errorTitle: 'Already Paid' } });
});

test.each([
  ['account', { destinationNumber: '1234567891' }],
  ['biller', { billItemId: billerOf('Tanaw Cable').id }],
  ['amount', { amount: 1 }],
  ['fee', { amount: 115, convenienceFee: 0 }],
])('a payment is refused if its %s differs from the validated one', async (_, changes) => {
  const reservation = await reserve('LUZON POWER', 115, (await validate()).ReferenceNumber);
  const refusal = await send(POST_BILLS_TRANSACTION, paymentOf(reservation, 'Luzon Power', changes));
  expect(refusal.message).toMatch(/^This (payment|is) /);
  expect(balance()).toBe(5000);
});

test('a biller refuses invalid values, and nothing is reserved without a validation', async () => {
  for (const destinationNumber of ['123', '12345678901', '12345abcde', '0001234567']) {
    expect(await validate({ destinationNumber })).toMatchObject({ code: 'BAD_USER_INPUT' });
  }
  const { ReferenceNumber } = await validate();
  expect(await reserve('LUZON POWER', 115)).toHaveProperty('code', 'BAD_USER_INPUT');
  expect(await reserve('LUZON POWER', 15, ReferenceNumber)).toHaveProperty('code', 'BAD_USER_INPUT');
});

test('payments to government funds have additional fields', async () => {
  const prn = 'S1234567890123';
  const sss = paymentOf(await reserve('SSS CONTRIBUTION', 115), 'SSS', {
    destinationNumber: prn,
    prn,
    membershipType: 2,
  });
  expect((await send(POST_BILLS_SSS, sss)).data.transactionSSSBill).toEqual({
    prn,
    billsSSSMembershipType: { description: 'Voluntary' },
  });

  const [accountNo, contactNo] = ['121234567890', '+639171234567'];
  const pagibig = paymentOf(await reserve('PAG-IBIG FUND', 215), 'PAG_IBIG', {
    amount: 200,
    destinationNumber: accountNo,
    destinationIdentifier: contactNo,
    paymentType: 1,
    accountNo,
    contactNo,
    perCov1: '2026-01-01',
    perCov2: '2026-02-01',
    paymentOption: 'R',
  });
  expect(await send(POST_BILLS_PAGIBIG, { ...pagibig, amount: 199 })).toMatchObject({ message: /minimum amount/ });
  expect((await send(POST_BILLS_PAGIBIG, pagibig)).data.transactionPagibigBill).toMatchObject({
    perCov1: '2026-01-01',
    billsPagibigPaymentType: { description: 'Membership Savings' },
  });
  expect(balance()).toBe(5000 - 115 - 215);
});

test('all billers are listed once, sorted by name and in pages of ten', async () => {
  const names: string[] = [];
  const logos = new Set<string>();
  let cursor = { afterCursorId: null, afterCursorName: null };
  for (let hasNextPage = true; hasNextPage; ) {
    const { edges, pageInfo } = await send(GET_ALL_BILL_ITEMS, cursor);
    expect(edges.length).toBeLessThanOrEqual(10);
    names.push(...edges.map(({ node }: any) => node.descriptions));
    for (const { node } of edges) if (node.logo) logos.add(node.logo);
    cursor = { afterCursorId: pageInfo.endCursorId, afterCursorName: pageInfo.endCursorName };
    hasNextPage = pageInfo.hasNextPage;
  }
  expect(names.length).toBeGreaterThan(20);
  expect(names).toEqual([...new Set(names)].sort((a, b) => a.localeCompare(b)));
  for (const logo of logos) expect((await fetch(logo)).status, logo).toBe(200);
  const settings = await send(GET_BILL_ITEM_SETTINGS, { billItemId: billerOf('Kapitbahay Homeowners').id });
  expect(settings).toMatchObject({ logo: null, commissionRateDetails: null });
});

test('a favorite belongs to one user, is saved once, and its removal shifts no page', async () => {
  const ana = seededPerson(sandbox.world, '9170000006');
  const favoritesAfter = (pageInfo: any = {}) =>
    send(
      GET_FAVORITES_BILLS_ITEMS,
      { afterCursorId: pageInfo.endCursorId ?? null, afterCursorUpdatedAt: pageInfo.endCursorUpdatedAt ?? null },
      ana,
    );
  expect((await favoritesAfter()).edges).toEqual([]);
  const favorite = (firstFieldValue: string) => ({
    billItemId: billerOf('Metro Water').id,
    firstFieldValue,
    secondFieldValue: 'Ana',
  });
  for (let number = 1; number <= 12; number += 1) await send(POST_FAVORITE_BILL, favorite(`${10000000 + number}`), ana);
  expect(await send(POST_FAVORITE_BILL, favorite('10000001'), ana)).toHaveProperty('code', 'BAD_USER_INPUT');

  const firstPage = await favoritesAfter();
  expect(firstPage.edges).toHaveLength(10);
  const lastFavorite = firstPage.edges.at(-1).node;
  expect(await send(PATCH_REMOVE_FAVORITE_BILL, { id: lastFavorite.id })).toHaveProperty('code', 'BAD_USER_INPUT');
  await send(PATCH_REMOVE_FAVORITE_BILL, { id: lastFavorite.id }, ana);
  const secondPage = await favoritesAfter(firstPage.pageInfo);
  expect(secondPage.edges.map(({ node }: any) => node.firstFieldValue)).toEqual(['10000002', '10000001']);
});
