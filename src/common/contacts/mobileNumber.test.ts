import { expect, it } from 'vitest';
import { localNumber, nationalNumber } from './mobileNumber';

it.each([
  ['+63 917 123 4567', '09171234567'],
  ['63-917-123-4567', '09171234567'],
  ['(0917) 123.45/67', '09171234567'],
  ['9171234567', '09171234567'],
  ['171234567', '09171234567'],
  ['1234567', '091234567'],
  ['0917\u00a0123\t4567 ', '09171234567'],
  ['#*_~`^|{}[]<>=?;:!"$%&\',63917@\\', '0917@\\'],
])('hands %j over as %j', (stored, local) => {
  expect(localNumber(stored)).toBe(local);
});

it.each([
  ['(0917) 123 4567', '9171234567'],
  ['+639171234567', '9171234567'],
  ['917 123 4567', '9171234567'],
  ['8555 0167', undefined],
  ['+1 415 555 0167', undefined],
])('finds the ten digits of %j: %j', (stored, digits) => {
  expect(nationalNumber(stored)).toBe(digits);
});

it.each([
  ['+63 918 555 0142', '09185550142'],
  ['928 555 0129', '09285550129'],
  ['171234567', '09171234567'],
  ['(02) 8555 0167', '0285550167'],
  ['+1 415 555 0167', '14155550167'],
])('makes no mobile number of %j that it is not: %j', (stored, number) => {
  expect(localNumber(stored)).toBe(number);
});
