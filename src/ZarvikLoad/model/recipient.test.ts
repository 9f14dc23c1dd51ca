import { expect, test } from 'vitest';
import { checkDynamicField, nextRecipient, type RecipientChange } from './recipient';

const mobile = { name: 'MOBILE Number', inputLength: 11, fieldPlaceholder: 'Eleven digits', fieldFormat: 1 };
const player = { name: 'Account Name', inputLength: 8, fieldPlaceholder: 'Eight characters', fieldFormat: 2 };
const account = { ...player, fieldFormat: 1 };
const chosen = (category: string) => ({ chosen: { category, username: '+639171234567' } });

test.each<[string, typeof mobile, string, RecipientChange, string]>([
  ['a mobile network begins with the own number', mobile, '0918', chosen('Broadband'), '09171234567'],
  ['another network of Telco keeps the number', account, '0918', chosen('Telco'), '0918'],
  ['any other begins empty', account, '0918', chosen('telco'), ''],
  ['the first key gives 09', mobile, '', { typed: '5' }, '09'],
  ['an account has no 09', account, '', { typed: '5' }, '5'],
  ['a name keeps its letters', player, '', { typed: 'Ma-ria_9' }, 'Maria9'],
  ['a number that is too long is not cut', account, '12345678', { typed: '123456789' }, '123456789'],
  ['a contact that is no mobile number is shown', mobile, '09171234567', { picked: '4420794609581' }, '4420794609581'],
])('%s', (_, rule, before, change, after) => {
  expect(nextRecipient(before, change, rule)).toBe(after);
});

test.each([
  ['', mobile, 'This is a required field'],
  ['0917123456', mobile, 'Eleven digits'],
  ['14155550167', mobile, 'Eleven digits'],
  ['123456789', account, 'Eight characters'],
  ['09171234567', mobile, ''],
  ['Maria917', player, ''],
])('judges %j', (recipient, rule, error) => {
  expect(checkDynamicField(recipient, rule)).toBe(error);
});
