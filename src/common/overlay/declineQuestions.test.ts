import { expect, test } from 'vitest';
import { store } from '@/store';
import { declineQuestions } from './declineQuestions';
import { openZarvikAlert } from './requests';

const isMallModalOpen = () => store.getState().zarvikMall.zarvikMallModal.visible;

test('a push answers open questions with no, and leaves messages open', () => {
  const answers: string[] = [];
  const question = { buttonLeftText: 'No', onPressButtonLeft: () => void answers.push('no'), buttonRightText: 'Yes' };
  openZarvikAlert.set({ title: 'Unsaved Changes', ...question });
  store.dispatch({ type: 'ZARVIK_MALL_OPEN_MODAL', payload: { actions: [{ name: 'Cancel' }, { name: 'Confirm' }] } });
  declineQuestions();
  expect([answers, openZarvikAlert.get(), isMallModalOpen()]).toEqual([['no'], null, false]);

  openZarvikAlert.set({ title: 'Saved' });
  store.dispatch({ type: 'ZARVIK_MALL_OPEN_MODAL', payload: { type: 'Success', message: 'Done' } });
  declineQuestions();
  expect([openZarvikAlert.get()?.title, isMallModalOpen()]).toEqual(['Saved', true]);
});
