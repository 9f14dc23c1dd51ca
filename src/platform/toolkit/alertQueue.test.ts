import type { AlertButton } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { type AlertRequest, createAlertQueue, type Outcome, outcomeOfGoingBack } from './alertQueue';

const shown: { title: string; close: (outcome: Outcome) => void }[] = [];
let ask: (request: AlertRequest) => void;

const request = (title: string, buttons: AlertButton[] = [{ text: 'OK' }], options = {}): AlertRequest => ({
  title,
  message: '',
  buttons,
  options,
});

beforeEach(() => {
  shown.length = 0;
  ask = createAlertQueue(({ title }, close) => shown.push({ title, close }));
});

test('alerts come one after the other, and one asked for by a button waits its turn', () => {
  const first = { text: 'OK', onPress: () => ask(request('from the button')) };
  ask(request('first', [first]));
  ask(request('second'));
  expect(shown.map(({ title }) => title)).toEqual(['first']);
  shown[0]!.close(first);
  shown[1]!.close(undefined);
  expect(shown.map(({ title }) => title)).toEqual(['first', 'second', 'from the button']);
});

test('a button counts once, and one that fails does not hold up the next alert', () => {
  const onPress = vi.fn(() => {
    throw new Error('broken');
  });
  const button = { text: 'Pay', onPress };
  ask(request('first', [button]));
  ask(request('second'));
  expect(() => shown[0]!.close(button)).toThrow('broken');
  shown[0]!.close(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(shown).toHaveLength(2);
});

test('going back presses the cancel button, dismisses where that is allowed, and else does nothing', () => {
  const no = { text: 'No', style: 'cancel' as const };
  expect(outcomeOfGoingBack(request('', [{ text: 'Yes' }, no]))).toEqual({ allowed: true, outcome: no });
  expect(outcomeOfGoingBack(request('', undefined, { cancelable: true }))).toEqual({ allowed: true });
  expect(outcomeOfGoingBack(request('')).allowed).toBe(false);
});
