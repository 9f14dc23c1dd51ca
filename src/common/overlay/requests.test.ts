import { beforeEach, expect, test, vi } from 'vitest';
import { NETWORK_ERROR } from '@/graphql/errorHandlers';
import { SESSION_EXPIRED } from '@/graphql/requestError';
import { forgetPerson, sessionHasExpired, whenSessionExpires } from '@/utils/sessionLife';
import { processing, showProcessing } from './processing';
import { answerPrompt, answerZarvikAlert, openAlert, openPrompt, openZarvikAlert } from './requests';

beforeEach(() => {
  openAlert.set(null);
  openPrompt.set(null);
  openZarvikAlert.set(null);
});

test('a newer alert takes over completely, without the title of the older one', () => {
  openAlert.set({ title: 'Oops', message: 'first' });
  openAlert.set({ message: 'second' });
  expect(openAlert.get()).toEqual({ message: 'second' });
});

test("a prompt's follow-up step runs once, and a prompt that it opens stays", () => {
  const step = vi.fn(() => openPrompt.set({ message: 'second' }));
  openPrompt.set({ message: 'first', onPress: step });
  answerPrompt();
  expect(openPrompt.get()).toEqual({ message: 'second' });
  answerPrompt();
  expect(openPrompt.get()).toBeNull();
  expect(step).toHaveBeenCalledTimes(1);
});

test('a replaced prompt takes its follow-up step with it', () => {
  const dropped = vi.fn();
  openPrompt.set({ message: 'first', onPress: dropped });
  openPrompt.set({ message: 'second' });
  answerPrompt();
  expect(dropped).not.toHaveBeenCalled();
});

test('what tells of money stays until it is read: a lost connection gives way, and all else comes after it', () => {
  const messages = () => [openPrompt, openAlert, openZarvikAlert].map((dialog) => dialog.get()?.message);
  openAlert.set(null);
  openPrompt.set({ message: 'older' });
  openPrompt.set({ message: 'Nobody can tell', isAboutMoney: true });
  openPrompt.set({ message: NETWORK_ERROR });
  openAlert.set({ message: NETWORK_ERROR });
  openAlert.set({ message: 'Something went wrong.' });
  openPrompt.set({ message: 'Pending', isAboutMoney: true });
  openZarvikAlert.set({ message: 'Pay Anyway?' });
  openZarvikAlert.set(null);
  expect(messages()).toEqual(['Nobody can tell', undefined, undefined]);
  answerPrompt();
  expect(messages()).toEqual(['Pending', 'Something went wrong.', undefined]);
  answerPrompt();
  expect(messages()).toEqual([undefined, 'Something went wrong.', 'Pay Anyway?']);
});

test('an expired session is told by itself: what a payment adds to it shows, and what only repeats it does not', async () => {
  whenSessionExpires(async () => {});
  await sessionHasExpired();
  openAlert.set({ message: SESSION_EXPIRED, isAboutMoney: true });
  openPrompt.set({ title: 'Transaction Failed', message: SESSION_EXPIRED, isAboutMoney: true });
  openZarvikAlert.set({ message: 'Something went wrong.' });
  expect([openAlert, openPrompt, openZarvikAlert].map((dialog) => dialog.get()?.title)).toEqual([
    undefined,
    'Transaction Failed',
    undefined,
  ]);
  expect(openAlert.get()).toBeNull();
  forgetPerson();
});

test('the brand alert closes after its action, also when that is an empty text', () => {
  const seen: unknown[] = [];
  openZarvikAlert.set({ title: 'Unsaved Changes' });
  answerZarvikAlert(() => void seen.push(openZarvikAlert.get()?.title));
  expect([seen, openZarvikAlert.get()]).toEqual([['Unsaved Changes'], null]);
  openZarvikAlert.set({ title: 'Unsaved Changes' });
  answerZarvikAlert('');
  expect(openZarvikAlert.get()).toBeNull();
});

test('one processing overlay stays until the last request ends, and says what the newest one does', () => {
  const label = () => processing.get().at(-1)?.label;
  const endFirst = showProcessing('Processing');
  const endSecond = showProcessing('Verifying');
  expect(label()).toBe('Verifying');
  endSecond();
  expect(label()).toBe('Processing');
  const endThird = showProcessing('Loading');
  endFirst();
  endFirst();
  expect(label()).toBe('Loading');
  endThird();
  expect(label()).toBeUndefined();
});
