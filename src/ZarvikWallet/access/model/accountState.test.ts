import { expect, test } from 'vitest';
import type { WalletAccount } from '@/store/zarvikWallet';
import { restrictionOf } from './accountState';

test.each([
  ['dormant, whatever its status', { isDormant: true, status: 3 }, 'blockedAccount'],
  ['blocked, with its status as a string', { status: '2' }, 'blockedAccount'],
  ['deleted, with an MPIN', { status: 0 }, 'deletedAccount'],
  ['without an MPIN', { mpinCode: '' }, 'approvedRegistration'],
  ['in an unknown state', { status: 4 }, undefined],
])('an account that is %s', (_, overrides, component) => {
  const account = { isDormant: false, status: 1, mpinCode: 'set', ...overrides } as WalletAccount;
  expect(restrictionOf(account)?.component).toBe(component);
});
