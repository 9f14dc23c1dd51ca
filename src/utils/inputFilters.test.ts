import { expect, it } from 'vitest';
import * as reference from './inputFilters';
import { pickedMobileNumber, typedAmount, typedMobileNumber } from './inputFilters';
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
  [typedAmount, '', ''],
  [typedAmount, '.', '0.'],
  [typedAmount, '.5', '0.'],
  [typedAmount, '₱1,000x', '1000'],
  [typedAmount, '12.345', undefined],
  [typedAmount, '1.2.', undefined],
  [typedAmount, '123456.78', '123456.78'],
  [typedAmount, '1234567.89', undefined],
  [typedMobileNumber, '', ''],
  [typedMobileNumber, '0', '9'],
  [typedMobileNumber, 'x', '9'],
  [typedMobileNumber, '917-x', '917'],
  [typedMobileNumber, '+63 917 123 4567', '9171234567'],
  [typedMobileNumber, '91712345678', undefined],
  [pickedMobileNumber, '09170000030', '9170000030'],
  [pickedMobileNumber, '9170000030', '9170000030'],
])('%o makes %j into %j', (filter, text, kept) => {
  expect(filter(text)).toBe(kept);
});
