import type { TemporaryCartItem } from '@/graphql/food/cart';
import type { FoodProductVariant } from '@/graphql/food/products';
import { sum } from '@/utils/amounts';

type Ware = Pick<FoodProductVariant, 'Id' | 'stocks' | 'maxQty' | 'maxQtyIsset' | 'contSellingIsset'>;

export type CartLine = Pick<TemporaryCartItem, 'id' | 'productid' | 'quantity'>;

interface ReadCart {
  /** As they were when the screen opened. */
  lines: readonly CartLine[];
  /** How many there were of the one that is being changed. */
  edited?: number;
}

const WITHOUT_END = 1000;

/** Whether "+" has to stop at this quantity, and whether it is too much for the cart. */
export function limitsOf(ware: Ware, quantity: number, { lines, edited }: ReadCart, dishSellsOn = false) {
  const { stocks, maxQty } = ware;
  const sellsOn = ware.contSellingIsset > 0;
  const hasMaximum = ware.maxQtyIsset > 0;
  const inCart = sum(lines.map((line) => (String(line.productid) === String(ware.Id) ? line.quantity : 0)));
  const replaces = edited !== undefined && inCart > 0;

  let isReached = quantity === stocks;
  if (hasMaximum) isReached = replaces ? quantity === edited + maxQty - inCart : quantity + inCart >= maxQty;
  const cap = hasMaximum ? Math.max(maxQty, stocks) : sellsOn ? WITHOUT_END : stocks;
  return {
    isAtMost: quantity >= cap || (isReached && !sellsOn),
    isOver: hasMaximum && !replaces && !sellsOn && !dishSellsOn && quantity + inCart > maxQty,
  };
}
