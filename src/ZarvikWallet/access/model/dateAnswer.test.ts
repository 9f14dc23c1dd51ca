import { expect, test } from 'vitest';
import { dateAnswer, typedDate } from './dateAnswer';

test('a typed date gets its strokes, and counts once it is a day that exists', () => {
  expect(['0', '032', '03/28', '03/2820081'].map(typedDate)).toEqual(['0', '03/2', '03/28', '03/28/2008']);
  expect(dateAnswer('03/28/2008')).toBe('2008-03-28');
  for (const typed of ['', '03/28', '03/28/200', '02/30/2008', '13/01/2008']) expect(dateAnswer(typed)).toBeUndefined();
});
