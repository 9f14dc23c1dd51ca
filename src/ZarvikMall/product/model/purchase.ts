import { type CartVerdict, CHECK_ITEM_FROM_CART, GET_VERIFY_ADD_TO_CART } from '@/graphql/mall/cart';
import type { MallProductDetail } from '@/graphql/mall/products';
import type { Key } from '@/graphql/mall/tada';
import type { MallCheckoutParams } from '../../model/checkoutBody';
import type { ZarvikMallUser } from '../../model/customer';
import { emitMallEvent } from '../../model/events';
import { isSameId } from '../../model/format';
import { askShop, logFailure } from '../../model/requests';
import { ApiCall, failureOf, SOMETHING_WENT_WRONG } from '../../model/rest';

/** `variation` is an id, or the empty text. */
export interface Selection {
  qty: number;
  variation: string;
}

export type Outcome =
  | { kind: 'added' | 'soldOut' | 'exceeded' | 'nothing' }
  | { kind: 'failed'; message: string }
  | { kind: 'checkout'; params: MallCheckoutParams };

const FAILED: Outcome = { kind: 'failed', message: SOMETHING_WENT_WRONG };

/** The two ways to buy from one product screen. `routeId` is the id that the screen was opened with. */
export function createPurchase(routeId: Key, findCustomer: () => Promise<ZarvikMallUser | undefined>) {
  /** How many pieces lie in the cart, by the id that was asked for; nothing where the request failed. */
  const inCart = new Map<string, Promise<number | undefined>>();
  let lastAdd: Promise<unknown> = Promise.resolve();

  async function count(productId: Key) {
    const customer = await findCustomer();
    if (!customer) return undefined;
    const input = { userId: customer.userId, productId };
    const answer = await askShop(CHECK_ITEM_FROM_CART, { input }).catch(logFailure);
    return answer ? (answer.checkItemFromCart?.quantity ?? 0) : undefined;
  }

  /** Asks ahead, so that the answer is there when the button is pressed. */
  function checkCart(productId: Key) {
    const pieces = count(productId);
    inCart.set(String(productId), pieces);
    return pieces;
  }

  async function verify({ userId }: ZarvikMallUser, quantity: number, variant: string) {
    const input = { userId, productId: routeId, quantity, variant };
    return (await askShop(GET_VERIFY_ADD_TO_CART, { input }).catch(logFailure))?.getVerifyAddToCart;
  }

  async function add(
    product: MallProductDetail,
    { qty, variation }: Selection,
    onWriting: () => void,
  ): Promise<Outcome> {
    const id = variation || product.Id;
    // The call sets the row's total: without knowing what lies there, it could take pieces away.
    const pieces = (await inCart.get(String(id))) ?? (await checkCart(id));
    const customer = pieces !== undefined && (await findCustomer());
    if (!customer) return FAILED;
    const verdict = await verify(customer, qty + pieces, variation);
    if (!isValid(verdict)) return refusalOf(verdict);

    onWriting();
    const result = await ApiCall('insert_cart', {
      userid: customer.userId,
      shopid: product.shop.id,
      branchid: 0,
      productid: variation ? verdict.productId : product.Id,
      quantity: verdict.quantity,
    });
    // Even a call whose answer was lost may have changed the row.
    inCart.clear();
    emitMallEvent('refreshZarvikmallShoppingCart');
    const message = failureOf(result);
    if (message) return { kind: 'failed', message };
    checkCart(product.Id);
    return { kind: 'added' };
  }

  return {
    checkCart,

    /** One after the other: each counts on the row as the one before has left it. */
    addToCart(...order: Parameters<typeof add>): Promise<Outcome> {
      const outcome = lastAdd.then(() => add(...order));
      lastAdd = outcome;
      return outcome;
    },

    async buyNow(product: MallProductDetail, { qty, variation }: Selection): Promise<Outcome> {
      const customer = await findCustomer();
      if (!customer) return FAILED;
      const verdict = await verify(customer, qty, variation);
      if (!isValid(verdict)) return refusalOf(verdict);
      return { kind: 'checkout', params: checkoutOf(product, { qty, variation }, verdict) };
    },
  };
}

function isValid(verdict?: CartVerdict | null): verdict is CartVerdict & { status: 1 } {
  return verdict?.status === 1 && verdict.code === 'VALID';
}

function refusalOf(verdict?: CartVerdict | null): Outcome {
  if (!verdict) return FAILED;
  if (verdict.status === 0 && verdict.code === 'SOLDOUT') return { kind: 'soldOut' };
  if (verdict.status === 0 && verdict.code === 'EXCEEDED') return { kind: 'exceeded' };
  return { kind: 'nothing' };
}

/** The checkout gets a copy: the screen goes on showing and selling the product as it was loaded. */
function checkoutOf(shown: MallProductDetail, selection: Selection, verdict: CartVerdict): MallCheckoutParams {
  const variation = shown.variations?.find(({ Id }) => isSameId(Id, selection.variation));
  const product = {
    ...shown,
    img: (variation ?? shown).images?.[0],
    ...(variation && { variant: verdict.variant }),
    Id: verdict.productId || shown.Id,
    price: verdict.price || shown.price,
    compareAtPrice: verdict.compareAtPrice || shown.compareAtPrice,
  };
  const qty = verdict.quantity || selection.qty;
  const amount = Number(product.price) * qty;
  const item = { amount, id: product.Id, product, variation: verdict.variant, qty, shopId: shown.shop.id };
  return { type: 'single', data: [{ shop: shown.shop, data: [[item]] }], newCart: [], vouchers: [] };
}
