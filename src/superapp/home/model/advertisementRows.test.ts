import { expect, test } from 'vitest';
import { advertisementRows } from './advertisementRows';

const describeRows = (titles: string[]) =>
  advertisementRows(titles.map((title) => ({ title })))
    .map((row) => (row === 'banner' ? '[banner]' : `[${row.map((cell) => cell?.title ?? '-').join(' ')}]`))
    .join('');

test.each([
  [0, ''],
  [1, '[1 -][banner]'],
  [2, '[1 2][banner]'],
  [3, '[1 2][3 -][banner]'],
  [5, '[1 2][3 4][5 -][banner]'],
  [6, '[1 2][3 4][5 6][banner]'],
  [7, '[1 2][3 4][5 6][banner][7 -][banner]'],
  [8, '[1 2][3 4][5 6][banner][7 8][banner]'],
  [11, '[1 2][3 4][5 6][banner][7 8][9 10][banner][11 -][banner]'],
])('%i advertisements', (count, rows) => {
  expect(describeRows(Array.from({ length: count }, (_, index) => `${index + 1}`))).toBe(rows);
});

test('an advertisement without a title keeps its cell', () => {
  expect(describeRows(['1', '', '3'])).toBe('[1 -][3 -][banner]');
  expect(describeRows(['1', '2', '3', '4', '5', '6', '7', '8', '', '10'])).toBe(
    '[1 2][3 4][5 6][banner][7 8][banner][- 10][banner]',
  );
});
