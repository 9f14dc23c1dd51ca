import { expect, test } from 'vitest';
import { addKnownRecords, clearKnownRecords, knownRecords } from './knownRecords';
import { removeInForeground, saveUnconfirmed } from './unconfirmedPayments';

test('known records survive a sign-out only while a payment of the same user and service is unconfirmed', async () => {
  const unconfirmedPayer = { who: '1', service: 'food' };
  const confirmedPayer = { who: '2', service: 'food' };
  await addKnownRecords(unconfirmedPayer, ['A']);
  await addKnownRecords(confirmedPayer, ['B']);
  const unconfirmedPayment = await saveUnconfirmed({ ...unconfirmedPayer, amount: 100 });

  await clearKnownRecords();
  expect([await knownRecords(unconfirmedPayer), await knownRecords(confirmedPayer)]).toEqual([['A'], []]);

  await removeInForeground(unconfirmedPayment);
  await clearKnownRecords();
  expect(await knownRecords(unconfirmedPayer)).toEqual([]);
});
