import { expect, test } from 'vitest';
import type { WalletAccount } from '@/store/zarvikWallet';
import { restrictionOf } from './accountState';

test.each([
  ['dormant before all else', { isDormant: true, status: 3 }, 'blockedAccount'],
  ['a status that comes as a text', { status: '2' }, 'blockedAccount'],
  ['deleted, with an MPIN', { status: 0 }, 'deletedAccount'],
  ['without an MPIN', { mpinCode: '' }, 'approvedRegistration'],
  ['an unknown status', { status: 4 }, undefined],
])('an account that is %s', (_, change, component) => {
  const account = { isDormant: false, status: 1, mpinCode: 'set', ...change } as WalletAccount;
  expect(restrictionOf(account)?.component).toBe(component);
});
