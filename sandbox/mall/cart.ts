import type { Resolvers, Routes } from '../service.ts';
import type { World } from '../world/index.ts';
import { type Customer, done, ownCustomer, refused, signedRoutes } from './customers.ts';
import { canSell, priceOf, productRecord, shopRecord, type Ware, wareById } from './products.ts';

const MOST_PIECES = 200;

/** Sets the total of the ware's row, without asking whether it can be sold. */
export function putInCart({ cart }: Customer, ware: Ware, quantity: number) {
  const row = cart.find(({ productId }) => productId === ware.id);
  if (row) row.quantity = quantity;
  else cart.push({ id: Math.max(800, ...cart.map(({ id }) => id)) + 1, productId: ware.id, quantity });
}

export function takeFromCart(customer: Customer, productIds: unknown[]) {
  customer.cart = customer.cart.filter(({ productId }) => !productIds.map(String).includes(productId));
}

/** Pieces that weren't bought stay. */
export function takeBought(customer: Customer, ware: Ware, quantity: number) {
  const row = customer.cart.find(({ productId }) => productId === ware.id);
  if (row && row.quantity > quantity) row.quantity -= quantity;
  else takeFromCart(customer, [ware.id]);
}

function rowsOf(world: World, { cart, userId }: Customer, refCom?: string) {
  return cart.map(({ id, productId, quantity }) => {
    const ware = wareById(world, productId)!;
    // In a row a variation goes by its product's name, and `variant` tells which it is.
    const product = { ...productRecord(world, ware, refCom), itemname: ware.name };
    const { store } = ware;
    return { id, store, shopid: store.id, branchid: 0, userid: userId, quantity, productid: productId, product };
  });
}

function verdictOn(ware: Ware, quantity: number) {
  if (quantity > MOST_PIECES) {
    return { status: 0, code: 'EXCEEDED', message: `You can have up to ${MOST_PIECES} pieces in your cart.` };
  }
  if (!canSell(ware, quantity)) return { status: 0, code: 'SOLDOUT', message: 'There are not enough pieces in stock.' };
  return { status: 1, code: 'VALID', message: '' };
}

export const cart: Resolvers = {
  getMyCart: ({ input }, call) => {
    const raw = rowsOf(call.world, ownCustomer(call, input.userId), input.refCom);
    const parsed = [...new Set(raw.map(({ store }) => store))].map((store) => ({
      shop: shopRecord(call.world, store),
      data: raw.filter((row) => row.store === store),
    }));
    return { count: raw.reduce((sum, { quantity }) => sum + quantity, 0), total: raw.length, raw, parsed };
  },
  checkItemFromCart: ({ input }, call) =>
    rowsOf(call.world, ownCustomer(call, input.userId)).find(({ productid }) => productid === String(input.productId)),
  getVerifyAddToCart: ({ input }, call) => {
    const { person } = ownCustomer(call, input.userId);
    const named = wareById(call.world, input.productId);
    const product = named?.parent ?? named;
    const ware = input.variant ? product?.variations.find(({ id }) => id === String(input.variant)) : product;
    if (!ware) return { status: 0, code: 'UNKNOWN', message: 'There is no such product.' };
    const refCom = person.consumer.franchisee?.accountType;
    return {
      ...verdictOn(ware, input.quantity),
      productId: ware.id,
      quantity: input.quantity,
      variant: ware.label ?? '',
      price: priceOf(ware, refCom) / 100,
      compareAtPrice: productRecord(call.world, ware, refCom).compareAtPrice,
    };
  },
};

export const cartRoutes: Routes = signedRoutes({
  insert_cart: ({ shopid, productid, quantity }, customer, { world }) => {
    const ware = wareById(world, productid);
    if (!ware || String(ware.store.id) !== String(shopid)) return refused('This store has no such product.');
    if (!Number.isInteger(quantity) || quantity < 1) return refused('Choose at least one piece.');
    const { status, message } = verdictOn(ware, quantity);
    if (status !== 1) return refused(message);
    putInCart(customer, ware, quantity);
    return done();
  },
  remove_cart: ({ productid }, customer) => {
    takeFromCart(customer, [productid].flat());
    return done();
  },
});
