import type { ResultOf, VariablesOf } from 'gql.tada';
import type { GraphQLClient } from '@/graphql/client';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_ALL_TEMPORARY_CART, type TemporaryCart, type TemporaryCartItem } from '@/graphql/food/cart';
import { removeItem, setItem } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';
import { sum, toCentavos, toPesos } from '@/utils/amounts';
import { atSignOut } from '@/utils/sessionLife';
import { emptyCart, type Line, removeLines } from './cart';

/** The lines that were ordered, until the service has let go of them. */
const KEY = 'ORDERED_CART';

/** The same, once the phone has been asked for them. */
let ordered: Line[] | undefined;
let removing: Promise<unknown> | undefined;
atSignOut(() => {
  ordered = undefined;
  // What is under way then never ends.
  removing = undefined;
});

/** One by one: however late the service gets to it, it takes nothing that was chosen since. */
function removeInBackground(userid: string | undefined, lines: readonly Line[]) {
  removing = removeLines(userid, lines)
    .catch(() => {})
    .finally(() => {
      removing = undefined;
    });
}

/** For an order that stands, whatever becomes of its cart. */
export async function emptyOrderedCart(userid: string, lines: readonly Line[]) {
  ordered = [...(ordered ?? []), ...lines.map(({ id, shopid }) => ({ id, shopid }))];
  await setItem(KEY, JSON.stringify(ordered));
  removeInBackground(userid, lines);
}

/** For whoever adds a dish of this restaurant: beside ordered lines of another one, the service would refuse it. */
export async function makeRoom(userid: string, shopid: number) {
  const others = ordered?.filter((line) => line.shopid !== shopid) ?? [];
  if (others.length > 0) await emptyCart(userid, others).catch(() => {});
}

const isOrdered = ({ id }: Line) => ordered?.some((line) => line.id === id);

function withoutOrdered(cart: TemporaryCart): TemporaryCart {
  const items = cart.items.filter((line) => !isOrdered(line));
  if (items.length === cart.items.length) return cart;
  const total = (amount: (line: TemporaryCartItem) => number) =>
    toPesos(sum(items.map((line) => toCentavos(amount(line)))));
  const addons = (line: TemporaryCartItem) => line.addonsTotalAmount * line.quantity;
  return {
    ...cart,
    items,
    srpTotalAmount: total((line) => line.basePrice * line.quantity),
    totalAmount: total((line) => line.totalAmount),
    addonsTotalAmount: total(addons),
    totalAmountWithAddons: total((line) => line.totalAmount + addons(line)),
  };
}

type Answer = Partial<ResultOf<typeof GET_ALL_TEMPORARY_CART>> | undefined;

function shown<Data>(answer: Data): Data {
  const cart = (answer as Answer)?.getAllTemporaryCart;
  return cart ? { ...answer, getAllTemporaryCart: withoutOrdered(cart) } : answer;
}

/** Whatever looks into the cart asks by this client: nobody finds a meal there that was ordered already. */
export const CART_CLIENT: Pick<GraphQLClient, 'request' | 'cached'> = {
  async request(document, variables, policy) {
    ordered ??= await storedList<Line>(KEY, (line) => line?.id && line.shopid);
    const answer = await client.request(document, variables, policy);
    const left = (answer as Answer)?.getAllTemporaryCart?.items.filter(isOrdered) ?? [];
    const { input } = variables as VariablesOf<typeof GET_ALL_TEMPORARY_CART>;
    if (left.length > 0 && !removing) removeInBackground(input?.userId ?? undefined, left);
    if (left.length === 0 && ordered.length > 0) {
      ordered = [];
      removeItem(KEY);
    }
    return shown(answer);
  },
  cached: (...question) => shown(client.cached(...question)),
};

export async function readCart(userId: string | undefined) {
  return (await CART_CLIENT.request(GET_ALL_TEMPORARY_CART, { input: { userId } })).getAllTemporaryCart ?? undefined;
}
