import type { ResultOf } from 'gql.tada';
import { merge, watchedValue } from '@/common/hooks/sharedValue';
import { covers } from '@/common/wallet/useWalletBalance';
import type { GET_PAYVORNA_PAYMENT_METHOD } from '@/graphql/mall/checkout';
import type { Key } from '@/graphql/mall/tada';
import { showToast } from '@/platform/toast';
import { toCentavos } from '@/utils/amounts';
import { createWaits } from '@/utils/waits';
import { type MallCheckoutItem, type MallCheckoutShopGroup, RoundOffValue } from '../../model/checkoutBody';
import { isSameId } from '../../model/format';
import { DEFAULT_ADDRESS, type Delivery, loadDelivery, NO_DELIVERY } from './delivery';
import { amountsOf, type Basket, itemsOf, type MallAppliedVoucher, rateOf } from './money';
import { applyCode, NO_ADDRESS, repriced, type VoucherOutcome, withoutVoucher } from './vouchers';

export type GatewayMethod = NonNullable<
  ResultOf<typeof GET_PAYVORNA_PAYMENT_METHOD>['getPayVornaPaymentMethod']
>[number];

export const WALLET = 'zarvikwallet';

/** For the list of the gateway's methods. */
export const EVERY_METHOD = { input: { limit: 0 } };

export interface CheckoutState extends Basket, Omit<Delivery, 'consumer'> {
  loading: boolean;
  /** Otherwise it is "Buy now", and the cart has no part in it. */
  isFromCart: boolean;
  /** Vouchers of other kinds, which change no amount. */
  defaultVouchers: MallAppliedVoucher[];
  /** The codes that stand in the shops' fields. */
  typedVouchers: TypedVoucher[];
  voucherRemoved: boolean;
  /** Empty, `WALLET`, or the name of `selectedPayment`. */
  payment: string;
  selectedPayment: GatewayMethod | null;
  /** The panel that asks for attention. */
  flashing?: 'address' | 'payment';
  /** The terms of an order that was sent and never answered. */
  unanswered?: string;
  /** The number of the order for which this checkout has opened the gateway. */
  atGateway?: string;
}

interface TypedVoucher {
  shopId: Key;
  code: string;
  /** Why it was refused. */
  error?: string;
}

export const typedVoucherOf = ({ typedVouchers }: Pick<CheckoutState, 'typedVouchers'>, shopId: Key) =>
  typedVouchers.find((typed) => isSameId(typed.shopId, shopId));

export const voucherErrorIn = ({ typedVouchers }: Pick<CheckoutState, 'typedVouchers'>) =>
  typedVouchers.find(({ error }) => error)?.error;

const listed = (groups: MallCheckoutShopGroup[], factsOf: (item: MallCheckoutItem) => unknown[]) =>
  JSON.stringify(groups.flatMap(itemsOf).map(factsOf).sort());

/** The same in whatever order they were ticked. */
export const goodsIn = (groups: MallCheckoutShopGroup[]) => listed(groups, ({ id, qty }) => [String(id), qty]);

/** Another text also when only a price has changed. */
export const pricedGoodsIn = (groups: MallCheckoutShopGroup[]) =>
  listed(groups, ({ id, qty, amount }) => [String(id), qty, amount]);

/** What makes it this order and no other, whoever takes the money. */
export function contentsOf(state: CheckoutState): string {
  const { groups, address, shippingVouchers } = state;
  const { shippingSummary: _, ...destination } = address ?? {};
  const vouchers = shippingVouchers.map(({ vcode, appliedToShop }) => [vcode, appliedToShop]).sort();
  return JSON.stringify([goodsIn(groups), destination, vouchers, RoundOffValue(amountsOf(state).grandTotal)]);
}

export const termsOf = (state: CheckoutState) => `${contentsOf(state)} ${state.payment}`;

/**
 * An unanswered order may have taken the money already; sending it again needs none. The balance is in centavos.
 */
export function lacksMoney(state: CheckoutState, balance?: number): boolean {
  if (state.payment !== WALLET || state.unanswered === termsOf(state)) return false;
  return !covers(balance, toCentavos(RoundOffValue(amountsOf(state).grandTotal)));
}

/** What keeps "Place Order" from placing it, but for too little money: a press reads the wallet for that. */
export function obstacleOf(state: CheckoutState): 'address' | 'payment' | 'voucher' | undefined {
  const { address, groups, shippingFeeRates: rates, payment } = state;
  if (!address || rates.length === 0 || !groups.every(({ shop }) => rateOf(rates, shop.id))) return 'address';
  if (payment === '') return 'payment';
  const paysFromWallet = payment === WALLET && amountsOf(state).grandTotal > 0;
  return !paysFromWallet && voucherErrorIn(state) ? 'voucher' : undefined;
}

/** The state of one checkout, which lives as long as its route. */
export function createCheckout(groups: MallCheckoutShopGroup[], refCom: string, isFromCart = false) {
  const state = watchedValue<CheckoutState>({
    ...NO_DELIVERY,
    groups,
    isFromCart,
    consumer: {},
    loading: true,
    shippingVouchers: [],
    defaultVouchers: [],
    typedVouchers: [],
    voucherRemoved: false,
    payment: '',
    selectedPayment: null,
  });
  const change = (changes: Partial<CheckoutState>) => merge(state, changes);
  const { after, begin } = createWaits();
  let addressId: Key = DEFAULT_ADDRESS;
  /** Whether the address or the goods have changed since the last load. */
  let isOutdated = true;
  let latest: Promise<unknown> | undefined;

  async function reload() {
    isOutdated = false;
    change({ loading: true });
    const load = loadDelivery(state.get().groups, refCom, addressId).then(async (delivery) => ({
      ...delivery,
      shippingVouchers: await repriced(state.get().shippingVouchers, delivery.shippingFeeRates),
    }));
    latest = load;
    const loaded = await load;
    if (latest !== load) return;
    const { shippingVouchers, ...delivery } = loaded;
    keepVouchers(shippingVouchers);
    change({ ...delivery, loading: false });
  }

  /** Says which ones go. Their codes wait in their fields for another try. */
  function keepVouchers(kept: MallAppliedVoucher[]) {
    const { groups: shops, shippingVouchers } = state.get();
    const gone = shippingVouchers.filter(
      ({ vcode, appliedToShop }) =>
        shops.some(({ shop }) => isSameId(shop.id, appliedToShop)) && !kept.some((each) => each.vcode === vcode),
    );
    change({ shippingVouchers: kept });
    for (const { appliedToShop = '', vcode = '' } of gone) {
      if (!typedVoucherOf(state.get(), appliedToShop)) typeVoucher(appliedToShop, vcode);
    }
    if (gone.length > 0) showToast(`No longer applied: ${gone.map(({ vcode }) => vcode).join(', ')}`, 'long');
  }

  function typeVoucher(shopId: Key, code: string, error?: string) {
    const others = state.get().typedVouchers.filter((typed) => !isSameId(typed.shopId, shopId));
    change({ typedVouchers: code ? [...others, { shopId, code, error }] : others });
  }

  return {
    state,
    begin,
    change,
    reload,
    typeVoucher,
    dropVouchers: () => keepVouchers([]),

    /** For each return to the page: loads what isn't known, or no longer holds. */
    async refresh() {
      if (isOutdated || state.get().isUnknown) await reload();
    },

    /** It holds for every later load, of which the return from the address book starts the first. */
    chooseAddress(id: Key) {
      isOutdated ||= addressId !== id;
      addressId = id;
    },

    /** For what is left of the order, at its prices. What a voucher takes off depends on the goods of its shop. */
    async keepOnly(rest: MallCheckoutShopGroup[]) {
      const { groups: all, shippingVouchers } = state.get();
      const goodsOf = (shops: MallCheckoutShopGroup[], { appliedToShop }: MallAppliedVoucher) =>
        pricedGoodsIn(shops.filter(({ shop }) => isSameId(shop.id, appliedToShop)));
      // A code that was refused for a shop that is gone would stop the order, and has no field to be taken out of.
      const isLeft = ({ shopId }: TypedVoucher) => rest.some(({ shop }) => isSameId(shop.id, shopId));
      change({ groups: rest, typedVouchers: state.get().typedVouchers.filter(isLeft), defaultVouchers: [] });
      keepVouchers(shippingVouchers.filter((voucher) => goodsOf(rest, voucher) === goodsOf(all, voucher)));
      await reload();
    },

    async applyVoucher(group: MallCheckoutShopGroup, code: string): Promise<VoucherOutcome> {
      const outcome = state.get().address ? await applyCode(state.get(), group, code) : { refusal: NO_ADDRESS };
      change(outcome.lists ?? {});
      // What was taken has left the field, and what got no answer waits there for another try.
      typeVoucher(group.shop.id, outcome.lists ? '' : code, outcome.refusal);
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
