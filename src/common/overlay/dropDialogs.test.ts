import { expect, test } from 'vitest';
import { dropDialogs } from './dropDialogs';
import { openAlert, openPrompt, openZarvikAlert } from './requests';

test('a locked page loses its dialogs without an answer, also late ones, but no news of money', () => {
  const answers: string[] = [];
  const question = { message: 'Set Bank Account Details', onPressSingleButton: () => void answers.push('OK') };
  openZarvikAlert.set(question);
  openPrompt.set({ message: 'Your bank transfer is on its way.', isAboutMoney: true });
  const end = dropDialogs();
  openAlert.set({ message: 'Something went wrong.' });
  const shown = () => [openZarvikAlert, openPrompt, openAlert].map((dialog) => dialog.get()?.message);
  expect(shown()).toEqual([undefined, 'Your bank transfer is on its way.', undefined]);

  // The alert that had to wait for the message about money doesn't show any more.
  openPrompt.set(null);
  expect([...shown(), ...answers]).toEqual([undefined, undefined, undefined]);
  end();
  openZarvikAlert.set(question);
  expect(openZarvikAlert.get()).toBe(question);
  openZarvikAlert.set(null);
});
