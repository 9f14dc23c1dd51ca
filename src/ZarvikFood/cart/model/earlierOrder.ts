import { nationalDigits } from '@/common/contacts/mobileNumber';
import type { CheckOutOrderInput } from '@/graphql/food/checkout';
import type { ListedOrder } from '@/graphql/food/orders';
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

/** What is said of it in place of "Order Placed". */
export function earlierOrderTexts(order: ListedOrder): { title: string; message: string } {
  const last = `Your last order from ${order.shopDetails.shopname}`;
  if (order.orderStatus !== 'c') {
    // The cart may hold the same dishes, to be paid or brought otherwise.
    const method = order.paymentMethod === 'COD' ? 'in cash' : 'from your zarvikwallet';
    const way = order.orderIsfor === 1 ? ` and goes to ${order.address}` : '';
    return {
      title: 'Earlier Order Placed',
      message: `${last}, of ${peso(cardTotal(order))}, has been placed. It is paid ${method}${way}.\n\nWhat is in your cart now has not been ordered yet.`,
    };
  }
  const reason = order.declinedNote ? `: ${order.declinedNote}` : '.';
  return { title: 'Order Cancelled', message: `${last} has been cancelled${reason}\n\nYour cart is as you left it.` };
}
