import { expect, test } from 'vitest';
import type { MallProductDetail, MallVariation } from '@/graphql/mall/products';
import { afterTap, automaticChoice, noChoice, offerOf } from './choice';

const small = { Id: '11', itemname: 'Size 36 (S)', price: 249, noOfStocks: 3 } as MallVariation;
const shirt = {
  Id: '1',
  price: '249.00',
  noOfStocks: 3,
  contSellingIsset: 1,
  variations: [small],
} as MallProductDetail;
const mug = { ...shirt, variations: [] };

test('a shirt is only sold in a size, and a mug as it is', () => {
  const chosen = automaticChoice(shirt);
  const cleared = afterTap(shirt, chosen, small);
  expect([offerOf(shirt, chosen), offerOf(shirt, cleared), offerOf(mug, noChoice(mug))]).toMatchObject([
    { canBuy: true },
    { canBuy: false, canRaise: false },
    { canBuy: true },
  ]);
});

test('the quantity stays when another size is chosen, unless there are fewer', () => {
  const limited = { ...shirt, contSellingIsset: 0 };
  const four = { ...noChoice(shirt), quantity: 4 };
  const [soldOut, large] = [0, 9].map((noOfStocks) => ({ ...small, Id: `size ${noOfStocks}`, noOfStocks }));
  const viaSoldOut = afterTap(limited, afterTap(limited, four, soldOut!), large!);
  expect([afterTap(shirt, four, small), afterTap(limited, four, small), viaSoldOut]).toMatchObject([
    { quantity: 4 },
    { quantity: 3 },
    { quantity: 4 },
  ]);
});
