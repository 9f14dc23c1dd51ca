import { expect, test } from 'vitest';
import { describeTransaction, detailLines, type WalletLogItem } from './walletLog';

const item = (fields: object) =>
  ({
    id: '42',
    amount: 1500,
    createdAt: '2024-01-05T07:07:00Z',
    transactionType: { name: 'Cash Out' },
    ...fields,
  }) as WalletLogItem;

test('an incoming cash-out is called a return, and a transfer names the other party', () => {
  expect(describeTransaction(item({ cashOutId: '7' }), false, 'PHP').label).toBe('Cash Out Return');
  expect(describeTransaction(item({ cashOutId: '7' }), true, 'PHP').label).toBe('Cash Out');
  const otherParty = { firstName: 'Ana', lastName: 'Cruz', mobileNumber: '+639170000006' };
  expect(describeTransaction(item({ phrase: '[:amount] from [:source]', otherParty }), false, 'PHP')).toMatchObject({
    phrase: 'PHP 1,500.00 from Ana Cruz',
    displayNumber: '+639170000006',
  });
});

test.each([
  ['{"Biller":"Luzon Power"}', 'Biller: Luzon Power'],
  ['{broken', 'Reference Number: R1'],
  [null, 'Reference Number: R1'],
])('the external details %j give the line %j', (externalDetails, line) => {
  const info = describeTransaction(item({ externalDetails, externalReferenceNumber: 'R1' }), true, 'PHP');
  expect(detailLines(info)).toEqual([
    line,
    'Amount: PHP 1,500.00',
    'Ref No: 000000000042',
    'Date & Time: Jan 05 2024 3:07 pm',
  ]);
});
