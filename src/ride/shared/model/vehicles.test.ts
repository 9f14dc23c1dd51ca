import { expect, test } from 'vitest';
import { withVehicle } from './vehicles';

test('a vehicle chosen from the full list becomes the first in the short list, unless that already has it', () => {
  const [first, second, third] = [{ hash: '1' }, { hash: '2' }, { hash: '3' }];
  expect(withVehicle([first, second], third)).toEqual([third, first]);
  expect(withVehicle([first, second], second)).toEqual([first, second]);
});
