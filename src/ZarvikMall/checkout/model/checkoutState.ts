import type { ResultOf } from 'gql.tada';
import { merge, watchedValue } from '@/common/hooks/sharedValue';
import type { GET_PAYVORNA_PAYMENT_METHOD } from '@/graphql/mall/checkout';
import type { Key } from '@/graphql/mall/tada';
import { createWaits } from '@/utils/waits';
import { type MallCheckoutShopGroup, RoundOffValue } from '../../model/checkoutBody';
import { isSameId } from '../../model/format';
import { DEFAULT_ADDRESS, type Delivery, loadDelivery, NO_DELIVERY } from './delivery';
import { amountsOf, type Basket, canPay, itemsOf, type MallAppliedVoucher, rateOf } from './money';
import { applyCode, NO_ADDRESS, repriced, type VoucherOutcome, withoutVoucher } from './vouchers';

export type GatewayMethod = NonNullable<
  ResultOf<typeof GET_PAYVORNA_PAYMENT_METHOD>['getPayVornaPaymentMethod']
>[number];

export const WALLET = 'zarvikwallet';

export interface CheckoutState extends Basket, Omit<Delivery, 'consumer'> {
  loading: boolean;
  /** Vouchers of other kinds, which change no amount. */
  defaultVouchers: MallAppliedVoucher[];
  /** Why the codes that stand in the shops' fields were refused. */
  voucherErrors: { shopId: Key; text: string }[];
  voucherRemoved: boolean;
  /** Empty, `WALLET`, or the name of `selectedPayment`. */
  payment: string;
  selectedPayment: GatewayMethod | null;
  /** The panel that asks for attention. */
  flashing?: 'address' | 'payment';
  /** The terms of an order that was sent and never answered. */
  unanswered?: string;
}

/** What makes it this order and no other, whoever takes the money. */
export function contentsOf(state: CheckoutState): string {
  const { groups, address, shippingVouchers } = state;
  const items = groups.flatMap(itemsOf).map(({ id, qty }) => [id, qty]);
  const { shippingSummary: _, ...destination } = address ?? {};
  const vouchers = shippingVouchers.map(({ vcode, appliedToShop }) => [vcode, appliedToShop]);
  return JSON.stringify([items, destination, vouchers, RoundOffValue(amountsOf(state).grandTotal)]);
}

export const termsOf = (state: CheckoutState) => `${contentsOf(state)} ${state.payment}`;

/**
 * An unanswered order may have taken the money already; sending it again needs none. About a balance that isn't known
 * the wallet decides.
 */
export function lacksMoney(state: CheckoutState, balance?: number): boolean {
  if (state.payment !== WALLET || balance === undefined || state.unanswered === termsOf(state)) return false;
  return !canPay(balance, amountsOf(state).grandTotal);
}

/** What keeps "Place Order" from placing it. */
export function obstacleOf(state: CheckoutState, balance?: number): 'address' | 'payment' | 'voucher' | undefined {
  const { address, groups, shippingFeeRates: rates, payment, voucherErrors } = state;
  if (!address || rates.length === 0 || !groups.every(({ shop }) => rateOf(rates, shop.id))) return 'address';
  if (payment === '' || lacksMoney(state, balance)) return 'payment';
  const paysFromWallet = payment === WALLET && amountsOf(state).grandTotal > 0;
  return !paysFromWallet && voucherErrors.length > 0 ? 'voucher' : undefined;
}

/** The state of one checkout, which lives as long as its route. */
export function createCheckout(groups: MallCheckoutShopGroup[], refCom: string) {
  const state = watchedValue<CheckoutState>({
    ...NO_DELIVERY,
    groups,
    consumer: {},
    loading: true,
    shippingVouchers: [],
    defaultVouchers: [],
    voucherErrors: [],
    voucherRemoved: false,
    payment: '',
    selectedPayment: null,
  });
  const change = (changes: Partial<CheckoutState>) => merge(state, changes);
  const { after, begin } = createWaits();
  let addressId: Key = DEFAULT_ADDRESS;
  let latest: Promise<unknown> | undefined;

  async function reload() {
    // The voucher forms come back empty, so their errors go too.
    change({ loading: true, voucherErrors: [] });
    const load = loadDelivery(groups, refCom, addressId).then(async (delivery) => ({
      ...delivery,
      shippingVouchers: await repriced(state.get().shippingVouchers, delivery.shippingFeeRates),
    }));
    latest = load;
    const loaded = await load;
    if (latest === load) change({ ...loaded, loading: false });
  }

  function setVoucherError(shopId: Key, text?: string) {
    const others = state.get().voucherErrors.filter((error) => !isSameId(error.shopId, shopId));
    change({ voucherErrors: text ? [...others, { shopId, text }] : others });
  }

  return {
    state,
    begin,
    change,
    reload,
    setVoucherError,

    /** It holds for every later load, of which the return from the address book starts the first. */
    chooseAddress(id: Key) {
      addressId = id;
    },

    async applyVoucher(group: MallCheckoutShopGroup, code: string): Promise<VoucherOutcome> {
      const outcome = state.get().address ? await applyCode(state.get(), group, code) : { refusal: NO_ADDRESS };
      change(outcome.lists ?? {});
      setVoucherError(group.shop.id, outcome.refusal);
      return outcome;
    },

    deleteVoucher(voucher: MallAppliedVoucher) {
      change({ voucherRemoved: true, shippingVouchers: withoutVoucher(state.get().shippingVouchers, voucher) });
      after(100, () => change({ voucherRemoved: false }));
    },

    flash(panel: CheckoutState['flashing']) {
      change({ flashing: panel });
      after(1000, () => change({ flashing: undefined }));
    },
  };
}

export type Checkout = ReturnType<typeof createCheckout>;
