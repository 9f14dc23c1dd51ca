import { afterEach, expect, test, vi } from 'vitest';
import { steadyNow } from '@/utils/steadyNow';
import { walletLock } from './walletLock';

afterEach(() => vi.useRealTimers());

const clockShows = (time: string) => vi.setSystemTime(`2026-01-05T${time}Z`);

function open() {
  const openedAt = steadyNow();
  walletLock.countOpening(openedAt);
  return openedAt;
}

test('a wallet that stood open locks when the clock is set back, and opens with the MPIN', () => {
  clockShows('12:00:00');
  walletLock.unlock();
  const home = open();
  clockShows('12:04:00');
  expect(walletLock.isLocked(home)).toBe(false);

  // Phones correct their clocks by seconds.
  clockShows('12:03:50');
  expect(walletLock.isLocked(home)).toBe(false);
  clockShows('10:00:00');
  const payment = open();
  walletLock.countOpening(home);
  expect([home, payment].map(walletLock.isLocked)).toEqual([true, false]);

  walletLock.unlock();
  expect(walletLock.isLocked(home)).toBe(false);
  clockShows('10:05:01');
  expect(walletLock.isLocked(home)).toBe(true);
});
