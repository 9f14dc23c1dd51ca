import { expect, it } from 'vitest';
import * as reference from './inputFilters';
import { typedAmount } from './inputFilters';
import * as name from './nameFilter';

it('keeps what a field may hold', () => {
  const typed = 'Ñora_#1 Añ-o, +63.';
  expect(reference.alphanumericRegex(typed)).toBe('ora1 A-o, +63.');
  expect(name.alphanumericRegex(typed)).toBe('ora1 Ao 63');
  expect(reference.numericRegex(typed)).toBe('163');
});

it('takes back one character of a text that is too long', () => {
  expect(reference.maxLengthRegex('abcdef', 5)).toBe('abcde');
  expect(reference.maxLengthRegex('abcdefgh', 5)).toBe('abcdefg');
  expect(reference.maxLengthRegex('abcde', 5)).toBe('abcde');
});

it.each([
  ['', ''],
  ['.', '0.'],
  ['.5', '0.'],
  ['₱1,000x', '1000'],
  ['12.345', undefined],
  ['1.2.', undefined],
  ['123456.78', '123456.78'],
  ['1234567.89', undefined],
])('an amount field makes %j into %j', (text, kept) => {
  expect(typedAmount(text)).toBe(kept);
});
