import { beforeEach, expect, test, vi } from 'vitest';
import { createAlertQueue } from './alertQueue';
import type { AlertButton } from './types';

const shownAlerts: { title: string; close: (pressed: AlertButton) => void }[] = [];
let alert: ReturnType<typeof createAlertQueue>;
const OK = { text: 'OK' };

beforeEach(() => {
  shownAlerts.length = 0;
  alert = createAlertQueue(({ title }, close) => shownAlerts.push({ title, close }));
});

test('alerts show one at a time, and an alert opened by a button waits in the queue', () => {
  const first = { text: 'OK', onPress: () => alert('from the button') };
  alert('first', '', [first]);
  alert('second');
  expect(shownAlerts.map(({ title }) => title)).toEqual(['first']);
  shownAlerts[0]!.close(first);
  shownAlerts[1]!.close(OK);
  expect(shownAlerts.map(({ title }) => title)).toEqual(['first', 'second', 'from the button']);
});

test('a button counts once, and a button that throws does not block the next alert', () => {
  const onPress = vi.fn(() => {
    throw new Error('broken');
  });
  const button = { text: 'Pay', onPress };
  alert('first', '', [button]);
  alert('second');
  expect(() => shownAlerts[0]!.close(button)).toThrow('broken');
  shownAlerts[0]!.close(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(shownAlerts).toHaveLength(2);
});
