import { expect, it } from 'vitest';
import { alphanumericRegex, keepWords, maxLengthRegex, plainWords, unlessTooLong } from './inputFilters';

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
