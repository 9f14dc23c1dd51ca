import { expect, test } from 'vitest';
import { isEmailAddress } from './emailAddress';

test.each([
  ['maria.santos@example.com', true],
  ["o'neil+zarvik@mail.example.com.ph", true],
  ['maria.santos', false],
  ['maria@localhost', false],
  ['maria..santos@example.com', false],
  ['.maria@example.com', false],
  ['maria@-example.com', false],
  ['maria@example.c', false],
  ['maria santos@example.com', false],
  ['Maria <maria@example.com>', false],
  ['maria@example.com ', false],
])('"%s": %s', (text, valid) => {
  expect(isEmailAddress(text)).toBe(valid);
});
