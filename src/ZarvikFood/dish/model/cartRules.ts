import type { TemporaryCartItem } from '@/graphql/food/cart';
import type { FoodProductVariant } from '@/graphql/food/products';
import { sum } from '@/utils/amounts';

type Ware = Pick<FoodProductVariant, 'Id' | 'stocks' | 'maxQty' | 'maxQtyIsset' | 'contSellingIsset'>;

export type CartLine = Pick<TemporaryCartItem, 'id' | 'shopid' | 'productid' | 'quantity'> & {
  addonsDetails: { id: number }[];
};

/** The cart's lines as they were when the screen opened, and the one that is being changed. */
export interface ReadCart {
  lines: readonly CartLine[];
  edited?: { id: number; quantity: number };
}

const WITHOUT_END = 1000;

/** Whether "+" has to stop at this quantity, and whether it is too much for the cart. */
export function limitsOf(ware: Ware, quantity: number, { lines, edited }: ReadCart, dishSellsOn = false) {
  const { stocks, maxQty } = ware;
  const sellsOn = ware.contSellingIsset > 0;
  const hasMaximum = ware.maxQtyIsset > 0;
  const inCart = sum(lines.map((line) => (String(line.productid) === String(ware.Id) ? line.quantity : 0)));
  const replaces = edited && inCart > 0;

  let isReached = quantity === stocks;
  if (hasMaximum) isReached = replaces ? quantity === edited.quantity + maxQty - inCart : quantity + inCart >= maxQty;
  const cap = hasMaximum ? Math.max(maxQty, stocks) : sellsOn ? WITHOUT_END : stocks;
  return {
    isAtMost: quantity >= cap || (isReached && !sellsOn),
    isOver: hasMaximum && !replaces && !sellsOn && !dishSellsOn && quantity + inCart > maxQty,
  };
}

export interface Wanted {
  productid: string;
  quantity: number;
  /** In ascending order. */
  addons: number[];
}

export const ascending = (ids: number[]) => ids.map(Number).sort((one, other) => one - other);

/** A new line, or a change of the line `updateid`. The line `deleteid` becomes part of it, and is removed first. */
export interface CartWrite {
  quantity: number;
  updateid?: number;
  deleteid?: number;
}

/** The same dish with the same add-ons is one line, whatever its notes say. */
const isLineOf = ({ productid, addons }: Wanted, line: CartLine) =>
  String(line.productid) === String(productid) &&
  ascending(line.addonsDetails.map(({ id }) => id)).join() === addons.join();

export function writeFor(wanted: Wanted, { lines, edited }: ReadCart): CartWrite {
  const { quantity } = wanted;
  const match = lines.find((line) => isLineOf(wanted, line));
  if (!match || match.id === edited?.id) return { quantity, updateid: edited?.id };
  return { quantity: quantity + match.quantity, updateid: match.id, deleteid: edited?.id };
}

/**
 * The cart after it was read again. If this very dish has appeared since an addition without an answer, that addition
 * has arrived, and the next press changes it. If the edited line is gone, the next press adds it again.
 */
export function afterRereading(before: ReadCart, lines: readonly CartLine[], unanswered?: Wanted): ReadCart {
  const isAdded = (line: CartLine) =>
    unanswered && isLineOf(unanswered, line) && !before.lines.some(({ id }) => id === line.id);
  const edited = lines.find((line) => line.id === before.edited?.id) ?? lines.find(isAdded);
  return { lines, edited: edited && { id: edited.id, quantity: edited.quantity } };
}
