import { expect, test } from 'vitest';
import { reviewRows } from './reviewRows';

const transfer = {
  amount: '1000',
  providerServiceFee: '10.10',
  systemServiceFee: 5.3,
  note: '',
  emailAddress: 'a@b.ph',
};
const fromAmount = (event: string, hasFees: boolean) =>
  reviewRows(event, transfer, { currency: 'PHP', hasFees })
    .slice(3)
    .map((row) => row.join(': '));

test('fees are added as numbers and shown only where they are charged; empty rows are left out', () => {
  expect(fromAmount('Fund Transfer', true)).toEqual([
    'Amount: PHP 1,000.00',
    'Fee: PHP 15.40',
    'Total Amount: PHP 1,015.40',
    'Send Receipt to: a@b.ph',
  ]);
  expect(fromAmount('Fund Transfer', false)).toEqual(['Amount: PHP 1,000.00', 'Send Receipt to: a@b.ph']);
  expect(fromAmount('Cash Out', true)).toEqual(['Amount: PHP 1,000.00']);
  expect(fromAmount('Request Money', true)).toEqual([]);
});
