import { expect, test } from 'vitest';
import { aDelivery, BOOKER } from '../../spare/model/examples';
import { newDraft } from './draft';
import { FIRST_ITEM_LISTS, listsAfter, stopProblem, typedPesos } from './entryRules';

test.each([
  ['12.34', '12.345', '12.34'],
  ['250', '2500', '2000'],
  ['12', '12.', '12.'],
  ['1', '', ''],
  ['1', '1,', '1'],
  ['', '₱1,500.50', '1500.50'],
  ['', 'PHP 2,500', '2000'],
  ['', '.', '0.'],
  ['5.00', '.00', '.00'],
  ['12', '12a', undefined],
  ['12', '1e3', undefined],
  ['12', '500,00', undefined],
])('a peso field with "%s" that is changed to "%s"', (before, text, after) => {
  expect(typedPesos(before, text, '2000')).toBe(after);
});

test.each([
  [{ latitude: null, name: '' }, 'Please enter location.'],
  [{ name: '  ' }, "Please enter contact person's name."],
  [{ mobile: ' ' }, 'Please enter mobile number.'],
  [{ mobile: '917-123456' }, 'Please enter a mobile number.'],
  [{ mobile: '917123456' }, 'Please enter a valid mobile number.'],
  [{ mobile: '0285550100' }, 'Please enter a valid mobile number.'],
])('a stop with %o', (changes, problem) => {
  expect(stopProblem({ ...newDraft('parcel', BOOKER, aDelivery()).senderStop, ...changes })).toBe(problem);
});

test('the item that was chosen last comes first, and the rest by the alphabet', () => {
  const lists = listsAfter('Clothing', FIRST_ITEM_LISTS);
  expect(lists.arrCopy.slice(0, 4)).toEqual(['Clothing', 'Documents', 'Food', 'Animal Accessories']);
  expect(lists.arrCopy.slice(-2)).toEqual(['Medical', 'Others']);
  expect(listsAfter('Food', lists)).toEqual(lists);
});
