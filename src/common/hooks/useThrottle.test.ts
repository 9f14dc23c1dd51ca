import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { throttle } from './useThrottle';

beforeEach(() => void vi.useFakeTimers({ toFake: ['performance', 'setTimeout'] }));
afterEach(() => void vi.useRealTimers());

test('the first press acts at once, and the presses of the next moments are dropped for good', () => {
  const pressed: number[] = [];
  const press = throttle((at: number) => void pressed.push(at), 2000);
  for (const at of [0, 300, 1999, 2100, 4099, 4100]) {
    vi.advanceTimersByTime(at - performance.now());
    press(at);
  }
  vi.runAllTimers();
  expect(pressed).toEqual([0, 2100, 4100]);
});

test('a delay of 0 lets every press through', () => {
  const action = vi.fn();
  const press = throttle(action, 0);
  press();
  press();
  expect(action).toHaveBeenCalledTimes(2);
});
