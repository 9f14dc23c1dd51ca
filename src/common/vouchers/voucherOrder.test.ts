import { expect, test } from 'vitest';
import { orderVouchers } from './voucherOrder';

const HELD = { collectable: true, voucherWallet: {} as any };
const OPEN = { collectable: false, voucherWallet: null };
const NEW = { collectable: true, voucherWallet: null };

test('usable vouchers come first, and those that end soonest lead', () => {
  const vouchers = [
    { name: 'new, ends late', ...NEW, endAt: '2026-03-05T08:00:00' },
    { name: 'new, lasting', ...NEW, endAt: null },
    { name: 'held, evening', ...HELD, endAt: '2026-02-01T20:00:00' },
    { name: 'open, morning', ...OPEN, endAt: '2026-02-01T06:00:00' },
    { name: 'held, sooner', ...HELD, endAt: '2026-01-31T23:59:00' },
    { name: 'open, lasting', ...OPEN, endAt: null },
    { name: 'new, ends soon', ...NEW, endAt: '2026-01-02T08:00:00' },
    { name: 'held, lasting', ...HELD, endAt: null },
  ];
  expect(orderVouchers(vouchers).map(({ name }) => name)).toEqual([
    'open, lasting',
    'held, lasting',
    'held, sooner',
    'open, morning',
    'held, evening',
    'new, lasting',
    'new, ends soon',
    'new, ends late',
  ]);
});
