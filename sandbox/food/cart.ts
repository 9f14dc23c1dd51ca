import type { Resolvers } from '../service.ts';
import { type Person, stateOf, type World } from '../world/index.ts';
import { ownAccount } from './accounts.ts';
import { isOnSale, resellerPrice, wareById } from './menus.ts';
import { REGION } from './shops.ts';

export interface CartLine {
  id: number;
  /** The id of a dish or of a variant. */
  productid: string;
  quantity: number;
  /** The ids of the chosen add-ons. */
  addons: number[];
  notes?: string | null;
  orderInstructions?: string | null;
}

/** Of the dishes' price; a reseller pays the lower one. */
const ERRAND_FEE = { percent: 10, forResellers: 8 };

const createCarts = () => new Map<Person, CartLine[]>();

/** The person's lines themselves: what is changed here stays changed. */
export function linesOf(world: World, person: Person): CartLine[] {
  const carts = stateOf(world, createCarts);
  if (!carts.has(person)) carts.set(person, []);
  return carts.get(person)!;
}

/** The lines at today's prices, in centavos. */
export function pricedLines(world: World, person: Person) {
  return linesOf(world, person).map((line) => {
    const { ware, product } = wareById(world, line.productid)!;
    const addons = product.options.flatMap((group) =>
      group.choices.filter(({ id }) => line.addons.includes(id)).map((choice) => ({ ...choice, group })),
    );
    const discounted = resellerPrice(product, ware, person);
    const addonsPrice = addons.reduce((sum, { price }) => sum + price, 0);
    return { line, ware, product, addons, addonsPrice, discounted, price: discounted ?? ware.price };
  });
}

type PricedLine = ReturnType<typeof pricedLines>[number];

function itemOf({ line, ware, product, addons, addonsPrice, discounted, price }: PricedLine) {
  const { restaurant } = product;
  const parent = ware === product ? undefined : product;
  return {
    ...line,
    shopid: restaurant.id,
    branchid: 0,
    companyId: restaurant.id + 500,
    basePrice: ware.price / 100,
    resellerDiscount: discounted && discounted / 100,
    totalAmount: (price * line.quantity) / 100,
    addonsTotalAmount: addonsPrice / 100,
    productName: ware.name,
    productLogo: product.picture,
    parentProductId: parent?.id,
    parentProductName: parent?.name,
    maxQty: product.most ?? 0,
    maxQtyIsset: Number(product.most !== undefined),
    shopName: restaurant.name,
    shopAddress: restaurant.street,
    shopLatitude: restaurant.latitude,
    shopLongitude: restaurant.longitude,
    shopCity: restaurant.city,
    shopRegion: REGION,
    isDisabled: !isOnSale(ware),
    addonsDetails: addons.map(({ id, name, price, group }) => ({
      id,
      optionName: name,
      optionPrice: price / 100,
      status: 1,
      optionDetailsId: group.id,
      optionDetailsName: group.name,
    })),
  };
}

function cartOf(lines: PricedLine[], person: Person) {
  const sum = (piece: (line: PricedLine) => number) =>
    lines.reduce((total, each) => total + piece(each) * each.line.quantity, 0);
  const dishes = sum(({ price }) => price);
  const addons = sum(({ addonsPrice }) => addonsPrice);
  const errand = Boolean(lines[0]?.product.restaurant.errand);
  const fee = (percent: number) => (errand ? Math.round((dishes * percent) / 100) / 100 : 0);
  return {
    srpTotalAmount: sum(({ ware }) => ware.price) / 100,
    revuzuShopServiceFee: fee(ERRAND_FEE.percent),
    revuzuShopResellerDiscount: person.consumer.franchisee ? fee(ERRAND_FEE.forResellers) : 0,
    revuzuShopDetails: {
      isShopRevuzuMerchant: errand,
      ...(errand && { shopServiceFeeType: 'p', shopServiceFeeValue: ERRAND_FEE.percent, shopRudidirServiceFeeComm: 0 }),
    },
    totalAmount: dishes / 100,
    addonsTotalAmount: addons / 100,
    totalAmountWithAddons: (dishes + addons) / 100,
    items: lines.map(itemOf),
  };
}

export const cart: Resolvers = {
  getAllTemporaryCart: ({ input }, call) => {
    ownAccount(call, input?.userId);
    return cartOf(pricedLines(call.world, call.person), call.person);
  },
  getTemporaryCart: ({ input }, call) => {
    ownAccount(call, input?.userId);
    const lines = pricedLines(call.world, call.person).filter(({ product }) => product.restaurant.id === input.shopId);
    return cartOf(lines, call.person);
  },
  checkHasTemporaryCart: ({ input }, call) => {
    ownAccount(call, input?.userId);
    return { shopid: pricedLines(call.world, call.person)[0]?.product.restaurant.id ?? 0 };
  },
  deleteShopTemporaryCart: ({ input }, call) => {
    ownAccount(call, input?.userid);
    const [first] = pricedLines(call.world, call.person);
    if (first?.product.restaurant.id === input.shopid) linesOf(call.world, call.person).length = 0;
    return { status: 200, message: 'Your cart has been emptied.' };
  },
};
