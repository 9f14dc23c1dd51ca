import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hearServiceTime, onServiceTimeSet, passedSince, serviceTime } from './serviceTime';
import { steadyNow } from './steadyNow';

const [SECOND, HOUR] = [1000, 3_600_000];
const NOON = Date.parse('2026-03-10T12:00:00Z');
/** How far the phone's clock is ahead. */
let off = 0;
let now = NOON;

/** Lets time pass. The phone may sleep meanwhile. */
function pass(time: number) {
  now += time;
  vi.setSystemTime(now + off);
}
function setPhone(ahead: number) {
  off = ahead;
  pass(0);
}

/** The service writes its answer halfway. */
function ask(takes = 200) {
  const sentAt = steadyNow();
  pass(takes / 2);
  const date = new Date(now).toUTCString();
  pass(takes / 2);
  hearServiceTime(date, sentAt);
}
const error = () => Math.abs(serviceTime() - now);

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  now = NOON;
  setPhone(0);
  ask();
});
afterEach(() => void vi.useRealTimers());

test.each([HOUR, -HOUR, 48 * HOUR, -48 * HOUR])(
  'a phone that is %i ms ahead tells the right time after one answer',
  (ahead) => {
    setPhone(ahead);
    ask();
    expect(error()).toBeLessThan(2 * SECOND);
    setPhone(0);
    ask();
    expect(error()).toBeLessThan(2 * SECOND);
  },
);

test('a right clock stays as it is, however long an answer was under way', () => {
  const told = vi.fn();
  const stop = onServiceTimeSet(told);
  const before = error();
  for (const takes of [200, 30 * SECOND, 10 * HOUR]) ask(takes);
  hearServiceTime(null, steadyNow());
  expect([error(), told.mock.calls]).toEqual([before, []]);
  setPhone(HOUR);
  ask();
  expect(told).toHaveBeenCalledTimes(1);
  stop();
});

test('what was kept is as old as the answers have told, and not as a clock that was set since', () => {
  const kept = serviceTime();
  const sentAt = steadyNow();
  setPhone(48 * HOUR);
  expect(passedSince(kept)).toBeLessThan(SECOND);
  hearServiceTime(new Date(now).toUTCString(), sentAt);
  expect(passedSince(kept)).toBeLessThan(SECOND);
  pass(HOUR);
  ask();
  expect(Math.abs(passedSince(kept) - HOUR)).toBeLessThan(2 * SECOND);
});
