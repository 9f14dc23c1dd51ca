import type { ResultOf, VariablesOf } from 'gql.tada';
import type { GraphQLClient } from '@/graphql/client';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_ALL_TEMPORARY_CART, type TemporaryCart, type TemporaryCartItem } from '@/graphql/food/cart';
import { removeItem, setItem } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';
import { sum, toCentavos, toPesos } from '@/utils/amounts';
import { atSignOut, withinSession } from '@/utils/sessionLife';
import { withPatience } from '@/utils/waits';
import { emptyCart, keepPieces, type Line, removeLine } from './cart';
import { isDone } from './money';

/** The lines that were ordered, but that the service still has in the cart. */
const KEY = 'ORDERED_CART';

export interface OrderedLine extends Line {
  quantity: number;
  /** How many pieces should stay, according to the last request. */
  rest?: number;
}

/** The same lines, after they were read from the phone. */
let ordered: OrderedLine[] | undefined;
let removing: Promise<unknown> | undefined;
atSignOut(() => {
  ordered = undefined;
  // After a sign-out, a removal that is still running never ends.
  removing = undefined;
});

function hold(lines: OrderedLine[]) {
  ordered = lines;
  return lines.length > 0 ? setItem(KEY, JSON.stringify(lines)) : removeItem(KEY);
}

/** Removes the lines one by one. If the service is slow, this can't remove anything that was chosen later. */
function removeInBackground(userid: string, lines: readonly OrderedLine[]) {
  removing = client
    .request(GET_ALL_TEMPORARY_CART, { input: { userId: userid } })
    .then(({ getAllTemporaryCart: cart }) =>
      Promise.all(
        lines.map((line) =>
          takeOut(
            userid,
            line,
            cart?.items.find(({ id }) => id === line.id),
          ),
        ),
      ),
    )
    .catch(() => {})
    .finally(() => {
      removing = undefined;
    });
}

/** Removes only the ordered pieces. If another phone has added some to the line meanwhile, those stay. */
async function takeOut(userid: string, line: OrderedLine, now: TemporaryCartItem | undefined) {
  if (!now) return;
  // The last try may have worked without an answer.
  if (now.quantity !== line.rest) {
    if (!(now.quantity > line.quantity)) return removeLine(userid, line.id);
    line.rest = now.quantity - line.quantity;
    await hold(ordered ?? []);
    if (!isDone(await keepPieces(userid, now, line.rest))) return;
  }
  await hold((ordered ?? []).filter((each) => each !== line));
}

/** Empties the cart of an order in the background. The order counts even if that fails. */
export async function emptyOrderedCart(userid: string, lines: readonly OrderedLine[]) {
  const taken = lines.map(({ id, shopid, quantity }) => ({ id, shopid, quantity }));
  await hold([...(ordered ?? []), ...taken]);
  removeInBackground(userid, taken);
}

/** Wait for this before somebody orders the rest. Until then, a line with ordered pieces is hidden as a whole. */
export const orderedCartIsEmptied = () => withinSession(withPatience(Promise.resolve(removing)));

/** Call this before adding a dish of this restaurant. The service refuses it beside ordered lines of another one. */
export async function makeRoom(userid: string, shopid: number) {
  const others = ordered?.filter((line) => line.shopid !== shopid) ?? [];
  if (others.length === 0) return;
  const read = await client.request(GET_ALL_TEMPORARY_CART, { input: { userId: userid } }).catch(() => undefined);
  const isOnlyOrdered = read?.getAllTemporaryCart?.items.every((now) =>
    others.some((line) => line.id === now.id && !(now.quantity > line.quantity)),
  );
  // If another phone has added something, it stays, and the service says why the dish can't be added.
  if (isOnlyOrdered) await emptyCart(userid, others).catch(() => {});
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

/** All readings of the cart use this client, which leaves out meals that were ordered already. */
export const CART_CLIENT: Pick<GraphQLClient, 'request' | 'cached'> = {
  async request(document, variables, policy) {
    ordered ??= await storedList<OrderedLine>(KEY, (line) => line?.id && line.shopid);
    const answer = await client.request(document, variables, policy);
    const items = (answer as Answer)?.getAllTemporaryCart?.items ?? [];
    const left = ordered.filter((line) => items.some(({ id }) => id === line.id));
    const { input } = variables as VariablesOf<typeof GET_ALL_TEMPORARY_CART>;
    if (left.length > 0 && !removing) removeInBackground(String(input?.userId), left);
    if (left.length === 0 && ordered.length > 0) hold([]);
    return shown(answer);
  },
  cached: (...question) => shown(client.cached(...question)),
};

export async function readCart(userId: string | undefined) {
  return (await CART_CLIENT.request(GET_ALL_TEMPORARY_CART, { input: { userId } })).getAllTemporaryCart ?? undefined;
}
