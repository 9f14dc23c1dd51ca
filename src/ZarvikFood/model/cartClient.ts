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

/** The lines that were ordered, until the service has let go of them. */
const KEY = 'ORDERED_CART';

export interface OrderedLine extends Line {
  quantity: number;
  /** How many were to stay of it, as the last request has said. */
  rest?: number;
}

/** The same, once the phone has been asked for them. */
let ordered: OrderedLine[] | undefined;
let removing: Promise<unknown> | undefined;
atSignOut(() => {
  ordered = undefined;
  // What is under way then never ends.
  removing = undefined;
});

function hold(lines: OrderedLine[]) {
  ordered = lines;
  return lines.length > 0 ? setItem(KEY, JSON.stringify(lines)) : removeItem(KEY);
}

/** One by one: however late the service gets to it, it takes nothing that was chosen since. */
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

/** What another phone has added to the line while it was being ordered stays. */
async function takeOut(userid: string, line: OrderedLine, now: TemporaryCartItem | undefined) {
  if (!now) return;
  // The answer of the last try may have got lost.
  if (now.quantity !== line.rest) {
    if (!(now.quantity > line.quantity)) return removeLine(userid, line.id);
    line.rest = now.quantity - line.quantity;
    await hold(ordered ?? []);
    if (!isDone(await keepPieces(userid, now, line.rest))) return;
  }
  await hold((ordered ?? []).filter((each) => each !== line));
}

/** For an order that stands, whatever becomes of its cart. */
export async function emptyOrderedCart(userid: string, lines: readonly OrderedLine[]) {
  const taken = lines.map(({ id, shopid, quantity }) => ({ id, shopid, quantity }));
  await hold([...(ordered ?? []), ...taken]);
  removeInBackground(userid, taken);
}

/** For whoever goes on with the rest: what is left of an ordered line is hidden with it until then. */
export const orderedCartIsEmptied = () => withinSession(withPatience(Promise.resolve(removing)));

/** For whoever adds a dish of this restaurant: beside ordered lines of another one, the service would refuse it. */
export async function makeRoom(userid: string, shopid: number) {
  const others = ordered?.filter((line) => line.shopid !== shopid) ?? [];
  if (others.length === 0) return;
  const read = await client.request(GET_ALL_TEMPORARY_CART, { input: { userId: userid } }).catch(() => undefined);
  const isOnlyOrdered = read?.getAllTemporaryCart?.items.every((now) =>
    others.some((line) => line.id === now.id && !(now.quantity > line.quantity)),
  );
  // Otherwise the service says what is in the way: another phone has added to it since.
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

/** Whatever looks into the cart asks by this client: nobody finds a meal there that was ordered already. */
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
