import { expect, test } from 'vitest';
import { PASSWORD_RULES } from './passwordRules';

const [LENGTH, LOWER, UPPER, DIGIT, SPECIAL] = [0, 1, 2, 3, 4];

test.each([
  ['', [LENGTH, LOWER, UPPER, DIGIT, SPECIAL]],
  ['abcdefgh', [UPPER, DIGIT, SPECIAL]],
  ['Abcdefg1', [SPECIAL]],
  ['Abcdefg_1', [SPECIAL]],
  ['Abcdefg 1', [SPECIAL]],
  ['Ábcdefg1ñ', [UPPER, SPECIAL]],
  ['Abcde1!', [LENGTH]],
])('"%s" fails the rules %j', (password, failedRules) => {
  const actualFailedRules = PASSWORD_RULES.flatMap(({ isMetBy }, rule) => (isMetBy(password) ? [] : [rule]));
  expect(actualFailedRules).toEqual(failedRules);
});

test('exactly 31 characters count as special', () => {
  const ascii = Array.from({ length: 128 }, (_, code) => String.fromCharCode(code));
  const special = ascii.filter(PASSWORD_RULES[SPECIAL]!.isMetBy).join('');
  expect(special).toBe('!"#$%&\'()*+,-./:;<=>?@[\\]^`{|}~');
});
