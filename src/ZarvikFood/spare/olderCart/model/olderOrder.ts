import type { CheckOutOrderInput } from '@/graphql/food/checkout';
import { toCentavos, toPesos } from '@/utils/amounts';
import { amountsOf, getTotalDeductedDeliveryFee } from '@/ZarvikFood/cart/model/amounts';
import type { CheckoutOrder, Customer } from '@/ZarvikFood/cart/model/checkoutOrder';
import { orderInput } from '@/ZarvikFood/cart/model/orderInput';
import { deliveryContact } from '@/ZarvikFood/model/receiver';

// The amounts and the input of an order in the older checkout.

/** The older checkout treats vouchers for the cheapest dish and for the service fee like any other voucher. */
const withPlainVouchers = (order: CheckoutOrder): CheckoutOrder => ({
  ...order,
  vouchers: order.vouchers.map((voucher) => ({
    ...voucher,
    voucher_type: null,
    voucher_category: null,
    service_fee_discount: null,
  })),
});

export const olderAmounts = (order: CheckoutOrder) => amountsOf(withPlainVouchers(order));

/** Unlike the current checkout, the older one also replaces empty entries with the account's name and number. */
export function olderContact({ receiver, customerInfo, location }: Customer) {
  const enteredReceiver = Object.fromEntries(Object.entries(receiver).filter(([, text]) => text));
  return deliveryContact(enteredReceiver, customerInfo, location);
}

/** The price of the dishes without add-ons, after all of their discounts. */
function dishTotal(order: CheckoutOrder): number {
  const { subtotal, resellerDiscount, voucherDiscount } = olderAmounts(order);
  const addons = toCentavos(order.cart.addonsTotalAmount);
  return toPesos(Math.max(0, subtotal - addons - resellerDiscount - voucherDiscount));
}

function olderInput(order: CheckoutOrder): CheckOutOrderInput {
  const { service_fee } = orderInput(withPlainVouchers(order));
  const { service_type, ...input } = orderInput(order);
  const contact = olderContact(order.customer);
  const { hash = '', hash_price = '', price = 0 } = order.shippingFee;
  const total = dishTotal(order);
  return {
    ...input,
    name: contact.deliveryReceiver,
    contactnumber: contact.receiverContact,
    landmark: contact.receiverLandmark ?? '',
    discounted_totalamount: total,
    total_amount: total,
    service_fee: undefined,
    ...(service_type === 'revuzu' && { service_type, service_fee }),
    order_logs: input.order_logs.map((log) => ({
      ...log,
      // The older checkout sends the fee even for a pick-up, where the user doesn't pay it.
      delivery_amount: toPesos(getTotalDeductedDeliveryFee(order.isDelivery ? order.vouchers : [], toCentavos(price))),
      hash,
      hash_delivery_amount: hash_price,
      original_shipping_fee: price,
    })),
  };
}

export const olderOrderRequestOf = (order: CheckoutOrder) => ({
  input: olderInput(order),
  amount: olderAmounts(order).total ?? 0,
});
