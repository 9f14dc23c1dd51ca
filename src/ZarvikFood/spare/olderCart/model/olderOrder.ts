import type { CheckOutOrderInput } from '@/graphql/food/checkout';
import { toCentavos, toPesos } from '@/utils/amounts';
import { amountsOf, getTotalDeductedDeliveryFee } from '../../../cart/model/amounts';
import { basketOf, type Customer, type Draft, orderInput } from '../../../cart/model/orderInput';
import { deliveryContact } from '../../../model/receiver';

// The amounts and the input of an order in the older checkout.

/** The older checkout treats vouchers for the cheapest dish and for the service fee like any other voucher. */
const withPlainVouchers = (draft: Draft): Draft => ({
  ...draft,
  vouchers: draft.vouchers.map((voucher) => ({
    ...voucher,
    voucher_type: null,
    voucher_category: null,
    service_fee_discount: null,
  })),
});

export const olderAmounts = (draft: Draft) => amountsOf(basketOf(withPlainVouchers(draft)));

/** Unlike the current checkout, the older one also replaces empty entries with the account's name and number. */
export function olderContact({ receiver, customerInfo, location }: Customer) {
  const enteredReceiver = Object.fromEntries(Object.entries(receiver).filter(([, text]) => text));
  return deliveryContact(enteredReceiver, customerInfo, location);
}

/** The price of the dishes without add-ons, after the deals. */
function dishTotal(draft: Draft): number {
  const { subtotal, resellerDiscount, voucherDiscount } = olderAmounts(draft);
  const addons = toCentavos(draft.cart.addonsTotalAmount);
  return toPesos(Math.max(0, subtotal - addons - resellerDiscount - voucherDiscount));
}

function olderInput(draft: Draft): CheckOutOrderInput {
  const { service_fee } = orderInput(withPlainVouchers(draft));
  const { service_type, ...input } = orderInput(draft);
  const contact = olderContact(draft.customer);
  const { hash = '', hash_price = '', price = 0 } = draft.quote;
  const total = dishTotal(draft);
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
      delivery_amount: toPesos(getTotalDeductedDeliveryFee(draft.isDelivery ? draft.vouchers : [], toCentavos(price))),
      hash,
      hash_delivery_amount: hash_price,
      original_shipping_fee: price,
    })),
  };
}

export const olderOrderOf = (draft: Draft) => ({ input: olderInput(draft), amount: olderAmounts(draft).total ?? 0 });
