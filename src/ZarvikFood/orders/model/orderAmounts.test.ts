import { expect, test } from 'vitest';
import type { FoodTransaction } from '@/graphql/food/orders';
import { breakdownOf } from './orderAmounts';

test('a voucher that only lowers the service fee is listed as a discount, so that the rows add up to the total', () => {
  const order = {
    serviceType: 'revuzu',
    srpTotalamount: 300,
    totalAmount: 300,
    originalShippingFee: 60,
    totalServiceFee: 50,
    voucherDiscounts: [{ voucherName: 'Kalahating Serbisyo', discountServiceFee: 25 }],
  } as FoodTransaction;
  expect(breakdownOf(order)).toMatchObject({
    hasDiscounts: true,
    totalDiscount: 25_00,
    discountLines: [['Kalahating Serbisyo', 25_00]],
    total: 385_00,
  });
});
