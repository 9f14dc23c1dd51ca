import { expect, test } from 'vitest';
import { limitsOf, percentUsed } from './limits';
import { rangeCells } from './paymentChart';
import { settingsMenu } from './settingsMenu';

function rowsOf(level: string, isPep: boolean) {
  const logs = ['ZarvikWalletTransactions', 'OfALaterVersion', ''].map((screenName) => ({
    id: '7',
    displayName: 'Log',
    screenName,
  }));
  const account = { isPep, person: { accountType: { level } } };
  return settingsMenu({ account, logs, routeNames: ['ZarvikWalletTransactions'] }).flatMap(({ rows }) => rows);
}

test.each([
  ['', false, true],
  ['2', false, true],
  ['3', false, false],
  ['1', true, true],
  ['2', true, false],
])('level %j, politically exposed: %s, can upgrade: %s', (level, isPep, canUpgrade) => {
  expect(rowsOf(level, isPep).some(({ label }) => label === 'Upgrade Account')).toBe(canUpgrade);
});

test('a log for which the app has no screen opens the general one', () => {
  const logs = rowsOf('2', false).filter(({ label }) => label === 'Log');
  expect(logs.map(({ route }) => route)).toEqual([
    'ZarvikWalletTransactions',
    'ZarvikWalletSettingsLogs',
    'ZarvikWalletSettingsLogs',
  ]);
});

test('only periods with a limit get a card, and its bar stays between empty and full', () => {
  const cards = limitsOf('Incoming', { daily: '100', monthly: 0, annual: 500 }, { daily: 150.25 });
  const bottomLabel = ['No limit for Monthly Incoming Transactions'];
  expect(cards).toEqual([
    { title: 'Daily Incoming Limit', limit: 10_000, used: 15_025, bottomLabel },
    { title: 'Annual Incoming Limit', limit: 50_000, used: 0, bottomLabel },
  ]);
  expect([...cards, { limit: 0, used: 5 }].map(percentUsed)).toEqual([100, 0, 0]);
  expect(limitsOf('Outgoing', {}, { daily: 5 })).toEqual([]);
});

test.each([
  [5.3, 'Online Bank', ['--', '₱15.4 + 1.5%', '--']],
  [null, 'Over the Counter', ['₱10.1 + 1.5%', '--', '--']],
  [0, 'Courier', ['--', '--', '--']],
])('a fee of 10.10 and a service fee of %s at a partner of the kind %j', (zarvikServiceFee, kind, fees) => {
  const range = { from: 9999.5, to: 50_000, fee: 10.1, zarvikServiceFee, rate: 1.5 };
  expect(rangeCells(range, kind)).toEqual(['₱9,999.5 - ₱50K', ...fees]);
});
