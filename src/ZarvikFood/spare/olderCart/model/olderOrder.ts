import type { CheckOutOrderInput } from '@/graphql/food/checkout';
import { toCentavos, toPesos } from '@/utils/amounts';
import { amountsOf, getTotalDeductedDeliveryFee } from '../../../cart/model/amounts';
import { basketOf, type Customer, type Draft, orderInput } from '../../../cart/model/orderInput';
import { deliveryContact } from '../../../model/receiver';

// What the older checkout makes of the same cart.

/** It knows neither vouchers for the cheapest dish nor those for the service fee: they count like any other. */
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

/** It takes the account's name and number for empty ones too. */
export function olderContact({ receiver, customerInfo, location }: Customer) {
  const filled = Object.fromEntries(Object.entries(receiver).filter(([, text]) => text));
  return deliveryContact(filled, customerInfo, location);
}

/** The dishes without add-ons, but with what deals take off. */
function dishTotal(draft: Draft): number {
  const { subtotal, reseller, voucher } = olderAmounts(draft);
  return toPesos(Math.max(0, subtotal - toCentavos(draft.cart.addonsTotalAmount) - reseller - voucher));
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
      // It names the fee for a pick-up too; nobody charges it.
      delivery_amount: toPesos(getTotalDeductedDeliveryFee(draft.isDelivery ? draft.vouchers : [], toCentavos(price))),
      hash,
      hash_delivery_amount: hash_price,
      original_shipping_fee: price,
    })),
  };
}

export const olderOrderOf = (draft: Draft) => ({ input: olderInput(draft), amount: olderAmounts(draft).total ?? 0 });
