import { expect, it } from 'vitest';
import { alphanumericRegex, keepWords, maxLengthRegex, plainWords, typedAmount, unlessTooLong } from './inputFilters';

it.each([
  ['no nuts/shrimp, 1.5 rice', 'no nuts shrimp 1 5 rice'],
  ['Niña Peña-Núñez', 'Nina Pena Nunez'],
  ["#4 D'Souza St. (gate)", '4 DSouza St gate '],
  ['ring\ntwice 😀 ', 'ring twice '],
  ['nuts , / shrimp,  ', 'nuts shrimp '],
  ['Maria  Santos', 'Maria  Santos'],
  ['--', ''],
])('keeps the words of %j apart: %j', (text, kept) => {
  expect(plainWords(text)).toBe(kept);
});

it('leaves accents to a service that takes them', () => {
  expect(keepWords('Peña <3 house', /[^\p{L} ]/gu)).toBe('Peña house');
});

it('closes an account number up', () => {
  expect(alphanumericRegex('Ñora_#1 Añ/o, +63.')).toBe('Nora1 Ano, +63.');
});

it('refuses a text that is too long as a whole, and lets an older one be erased', () => {
  expect(unlessTooLong('12345', 4, '12')).toBe('12');
  expect(unlessTooLong('12345', 4, '123456')).toBe('12345');
  expect(['abcdefgh', 'abcde'].map((text) => maxLengthRegex(text, 5))).toEqual(['abcdefg', 'abcde']);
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

it('keeps the centavos while the figure before them is being replaced', () => {
  expect(typedAmount('.00', undefined, '5.00')).toBe('.00');
  expect(typedAmount('3.00', undefined, '.00')).toBe('3.00');
});
