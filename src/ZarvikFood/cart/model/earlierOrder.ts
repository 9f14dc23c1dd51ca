import { nationalDigits } from '@/common/contacts/mobileNumber';
import type { TemporaryCart, TemporaryCartItem } from '@/graphql/food/cart';
import type { CheckOutOrderInput } from '@/graphql/food/checkout';
import type { ListedOrder } from '@/graphql/food/orders';
import { sum } from '@/utils/amounts';
import type { OrderedLine } from '../../model/cartClient';
import { addonNames } from '../../model/lines';
import { peso } from '../../model/money';
import { plainText } from '../../model/receiver';
import { cardTotal } from '../../orders/model/orderFigures';

// After a lost answer, the order that is found on record may be another than the one in the cart.

const keyOf = (product: unknown, quantity: number, addons: string[], notes?: string | null) =>
  JSON.stringify([String(product), quantity, addons.sort(), notes || '']);

/** The service may keep an address without its marks. */
const wordsOf = (address?: string | null) =>
  plainText(address ?? '')
    .split(/\s+/)
    .filter(Boolean)
    .join(' ');

/** Whether the rider of this record would find the same person at the same door. */
function goesTheSameWay(order: ListedOrder, input: CheckOutOrderInput): boolean {
  if (order.orderIsfor !== input.order_isfor) return false;
  const isPickUp = input.order_isfor !== 1;
  const isSamePerson = nationalDigits(order.conno ?? '') === nationalDigits(input.contactnumber ?? '');
  return isPickUp || (isSamePerson && wordsOf(order.address) === wordsOf(input.address));
}

/** Whether a record holds the very lines that this input orders, for the same door, and is paid in the same way. */
export function isOrderOf(order: ListedOrder, input: CheckOutOrderInput): boolean {
  const { orderDetails, paymentMethod } = order;
  const recorded = orderDetails.map((line) =>
    keyOf(line.productId, line.quantity, addonNames(line.addons), line.notes),
  );
  const ordered = input.order_logs[0]!.items.map((item) =>
    keyOf(
      item.product_id,
      item.quantity,
      item.addons.map(({ addon_name }) => addon_name.trim()),
      item.notes,
    ),
  );
  const isPaidTheSame = (paymentMethod === 'COD') === (input.payment_method === 'COD');
  return isPaidTheSame && goesTheSameWay(order, input) && recorded.sort().join() === ordered.sort().join();
}

/** The pieces of a cart that stand in this order too, whatever else is another about them: nobody is to pay for them twice. */
export function orderedPieces({ orderDetails }: ListedOrder, lines: readonly TemporaryCartItem[]): OrderedLine[] {
  const left = orderDetails.map(({ productId, quantity }) => ({ dish: String(productId), quantity }));
  return lines.flatMap(({ id, shopid, productid, quantity }) => {
    let taken = 0;
    for (const line of left.filter(({ dish }) => dish === productid)) {
      const pieces = Math.min(line.quantity, quantity - taken);
      line.quantity -= pieces;
      taken += pieces;
    }
    return taken > 0 ? [{ id, shopid, quantity: taken }] : [];
  });
}

/** What is said of it in place of "Order Placed", once the pieces that it has in common with the cart are out of that. */
export function earlierOrderTexts(order: ListedOrder, cart: TemporaryCart): { title: string; message: string } {
  const last = `Your last order from ${order.shopDetails.shopname}`;
  if (order.orderStatus !== 'c') {
    // The cart may hold the same dishes, to be paid or brought otherwise.
    const method = order.paymentMethod === 'COD' ? 'in cash' : 'from your zarvikwallet';
    const way = order.orderIsfor === 1 ? ` and goes to ${order.address}` : '';
    const count = (lines: readonly { quantity: number }[]) => sum(lines.map(({ quantity }) => quantity));
    const taken = count(orderedPieces(order, cart.items));
    const rest = [
      taken > 0 ? 'What you ordered is no longer in your cart.' : '',
      taken < count(cart.items) ? 'What is in your cart now has not been ordered yet.' : '',
    ].join(' ');
    return {
      title: 'Earlier Order Placed',
      message: `${last}, of ${peso(cardTotal(order))}, has been placed. It is paid ${method}${way}.\n\n${rest.trim()}`,
    };
  }
  const reason = order.declinedNote ? `: ${order.declinedNote}` : '.';
  return { title: 'Order Cancelled', message: `${last} has been cancelled${reason}\n\nYour cart is as you left it.` };
}
