import { expect, test } from 'vitest';
import { faultOf } from './pinRules';

test('a new PIN is refused for repeating digits, an MPIN also for even steps', () => {
  const repeating = (type: string, example: string) => `Your ${type} must not contain repeating digits ex. ${example}`;
  const sequential = 'Your MPIN must not contain sequential digits ex. 1234';
  expect(faultOf('TPIN', '777777')).toBe(repeating('TPIN', '000000'));
  expect(faultOf('MPIN', '0000')).toBe(repeating('MPIN', '0000'));
  for (const pin of ['1234', '9753', '0369']) expect(faultOf('MPIN', pin), pin).toBe(sequential);
  for (const pin of ['1235', '1122', '2580']) expect(faultOf('MPIN', pin), pin).toBeUndefined();
  for (const pin of ['123456', '987654', '111112']) expect(faultOf('TPIN', pin), pin).toBeUndefined();
});
