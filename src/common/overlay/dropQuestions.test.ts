import { expect, test } from 'vitest';
import { store } from '@/store';
import { dropQuestions } from './dropQuestions';
import { openZarvikAlert } from './requests';

const isMallModalOpen = () => store.getState().zarvikMall.zarvikMallModal.visible;
const openMallModal = (payload: object) => store.dispatch({ type: 'ZARVIK_MALL_OPEN_MODAL', payload });
const CHOICE = { actions: [{ name: 'Cancel' }, { name: 'Confirm' }] };

test('a push takes open questions away without an answer, and leaves messages open', () => {
  const answers: string[] = [];
  const question = { buttonLeftText: 'No', onPressButtonLeft: () => void answers.push('no'), buttonRightText: 'Yes' };
  openZarvikAlert.set({ title: 'Is this a different address?', ...question });
  openMallModal(CHOICE);
  dropQuestions();
  expect([answers, openZarvikAlert.get(), isMallModalOpen()]).toEqual([[], null, false]);

  openZarvikAlert.set({ buttonSingleText: 'Tap to Allow', buttonBelowText: 'Not Now' });
  dropQuestions();
  expect(openZarvikAlert.get()).toBe(null);

  openZarvikAlert.set({ title: 'Saved' });
  openMallModal({ type: 'Success', message: 'Your order has been placed!', ...CHOICE, onCloseDisabled: true });
  dropQuestions();
  expect([openZarvikAlert.get()?.title, isMallModalOpen()]).toEqual(['Saved', true]);
});
