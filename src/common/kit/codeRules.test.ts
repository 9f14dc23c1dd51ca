import { expect, test } from 'vitest';
import { codeAfter } from './codeRules';

test.each([
  ['12a4', true, '124'],
  ['12a4', false, '12a4'],
  ['0123456', true, undefined],
  [' 123 456 ', true, '123456'],
  [' 12a 456\n', false, '12a456'],
  ['012345', true, '012345'],
  ['', true, ''],
])('a field that reads "%s" (digits only: %s) leaves the code "%s"', (text, digitsOnly, code) => {
  expect(codeAfter(text, { length: 6, digitsOnly })).toBe(code);
});
