import { expect, test } from 'vitest';
import { idlePeriod } from './idlePeriod';

test.each([
  ['10', 600],
  ['0', 0],
  ['', 300],
  [undefined, 300],
  ['ten', 300],
])('with the setting %j a screen may stand untouched for %d seconds', (setting, seconds) => {
  expect(idlePeriod(setting)).toBe(seconds * 1000);
});
