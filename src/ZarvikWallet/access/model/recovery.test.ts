import { expect, test } from 'vitest';
import { isAnswered, isSavedAs, maskedAnswer } from './recovery';

test.each([
  ['Manila', false, 'M-----'],
  ['🐶🐶', false, '🐶-'],
  ['2008-03-01', true, 'M-----------'],
])('%j is masked', (answer, isDatepicker, masked) => {
  expect(maskedAnswer({ isDatepicker }, answer)).toBe(masked);
});

test('every question needs an answer, and no questions are never answered', () => {
  const questions = ['1', '2'].map((id) => ({ id, question: '?', isDatepicker: false }));
  expect(isAnswered(questions, { 1: ' ', 2: 'b' })).toBe(true);
  expect(isAnswered(questions, { 1: '', 2: 'b' })).toBe(false);
  expect(isAnswered([], {})).toBe(false);
});

test('saved answers are known again, and not taken for edited ones', () => {
  const saved = ['Mabini', 'Tagpi'].map((answer, index) => {
    const id = String(index + 1);
    const accountRecoveryQuestion = { id, question: '?', isDatepicker: false };
    return { id, accountId: '7', answer, accountRecoveryQuestionId: id, accountRecoveryQuestion, status: 1 };
  });
  expect(isSavedAs({ 1: 'Mabini ', 2: 'Tagpi' }, saved)).toBe(true);
  expect(isSavedAs({ 1: 'Mabini', 2: 'Bantay' }, saved)).toBe(false);
});
