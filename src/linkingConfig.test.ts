import { expect, test } from 'vitest';
import { productOf } from './linkingConfig';

test.each([
  ['https://shop.zarvik.example/products/007', '007'],
  ['https://shop.zarvik.example/products/a%20b/?from=mail', 'a b'],
  ['https://shop.zarvik.example/products/%E0%A4%A', null],
  ['https://shop.zarvik.example/products/', null],
  ['https://shop.zarvik.example/stores/products/7', null],
  ['https://shop.zarvik.example.other.example/products/7', null],
  [null, null],
])('%s leads to product %s', (url, product) => {
  expect(productOf(url)).toBe(product);
});
