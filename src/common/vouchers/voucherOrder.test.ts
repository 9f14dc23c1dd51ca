import { expect, test } from 'vitest';
import { orderVouchers } from './voucherOrder';

const CLAIMED = { collectable: true, voucherWallet: {} as any };
const FOR_ALL = { collectable: false, voucherWallet: null };
const CLAIMABLE = { collectable: true, voucherWallet: null };

test('usable vouchers come before claimable ones, and both are sorted by end date, beginning with no end date', () => {
  const vouchers = [
    { name: 'claimable, ends late', ...CLAIMABLE, endAt: '2026-03-05T08:00:00' },
    { name: 'claimable, without end', ...CLAIMABLE, endAt: null },
    { name: 'claimed, evening', ...CLAIMED, endAt: '2026-02-01T20:00:00' },
    { name: 'for all, morning', ...FOR_ALL, endAt: '2026-02-01T06:00:00' },
    { name: 'claimed, sooner', ...CLAIMED, endAt: '2026-01-31T23:59:00' },
    { name: 'for all, without end', ...FOR_ALL, endAt: null },
    { name: 'claimable, ends soon', ...CLAIMABLE, endAt: '2026-01-02T08:00:00' },
    { name: 'claimed, without end', ...CLAIMED, endAt: null },
  ];
  expect(orderVouchers(vouchers).map(({ name }) => name)).toEqual([
    'for all, without end',
    'claimed, without end',
    'claimed, sooner',
    'for all, morning',
    'claimed, evening',
    'claimable, without end',
    'claimable, ends soon',
    'claimable, ends late',
  ]);
});
