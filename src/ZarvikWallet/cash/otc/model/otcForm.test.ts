import { expect, test } from 'vitest';
import { amountError, feesOf } from './otcForm';
import { groupPartners, outletMapPath } from './partners';

const PARTNER = {
  maximumAmount: 50_000,
  cashOutProviderFee: [
    { amountFrom: '100', amountTo: '500', amountFee: '10', percentageFee: '1.5', zarvikServiceFee: '5' },
    { amountFrom: 500, amountTo: 60_000, amountFee: 20, percentageFee: 2, zarvikServiceFee: 5 },
  ],
};

test.for([
  [99, 0, 0],
  [100, 11.5, 5],
  [500, 17.5, 5],
  [50_000, 1020, 5],
  [50_000.01, 0, 0],
] as const)('the fees for ₱%s are %s and %s', ([amount, providerServiceFee, zarvikServiceFee]) => {
  expect(feesOf(PARTNER, amount)).toEqual({ providerServiceFee, zarvikServiceFee });
});

test.for([
  ['', 100, /^This is a required field$/],
  ['0.50', 100, /minimum amount allowed to cash out is ₱1$/],
  ['50000.01', 99_999, /up to ₱50,000$/],
  ['1500', 1555, /^$/],
  ['1500', 1554.99, /balance\. ₱55 service fee/],
  ['157.21', 100, /balance\. ₱17\.35815 service fee/],
] as const)('"%s" from a balance of %s', ([text, balance, message]) => {
  expect(amountError(PARTNER, text, balance)).toMatch(message);
});

test('partners are grouped into banks and others, capitals first', () => {
  const partners = [
    { description: 'alpha', category: 1 },
    { description: 'Zeta', category: 2 },
    { description: 'Beta' },
  ];
  const names = groupPartners(partners).map(({ title, data }) => [
    title,
    ...data.map(({ description }) => description),
  ]);
  expect(names).toEqual([
    ['Bank Partners', 'Zeta'],
    ['Non-bank Partners', 'Beta', 'alpha'],
  ]);
});

test("a partner's name can't change the path of the map", () => {
  expect(outletMapPath('A/B & C?', { latitude: 14.5995, longitude: 120.9842 })).toBe(
    '/maps/search/A%2FB+%26+C%3F/@14.5995,120.9842,12z',
  );
});
