import { afterEach, expect, test, vi } from 'vitest';
import { forgetLastOpen, lastOpen, rememberOpen, waiveAllOpen } from './openPayments';

const MINUTE = 60_000;
const payer = { who: 'maria', service: 'ride' };
const send = () => rememberOpen({ ...payer, amount: 76_00 });

afterEach(() => void vi.useRealTimers());

test('a ride that is found leaves the last payment open while it may be the one that was paid over', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  await send();
  await waiveAllOpen(payer);
  const last = await send();
  await forgetLastOpen(payer);
  expect(await lastOpen(payer)).toEqual(last);

  vi.setSystemTime(Date.now() + 6 * MINUTE);
  await forgetLastOpen(payer);
  expect(await lastOpen(payer)).toBeUndefined();
});

test("a payment bears the clock's own time, also after the clock was set back", async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const now = Date.now();
  vi.setSystemTime(now + 60 * MINUTE);
  await send();
  vi.setSystemTime(now);
  expect([(await send()).sentAt, (await send()).sentAt]).toEqual([now, now + 1]);
});
