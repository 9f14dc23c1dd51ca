import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import {
  DELETE_SHOP_TEMPORARY_CART,
  DELETE_TEMPORARY_CART_ITEM,
  GET_ALL_TEMPORARY_CART,
  PATCH_TEMPORARY_CART_ITEM,
  type TemporaryCartItem,
} from '@/graphql/food/cart';
import { sendOnce } from '@/graphql/sendOnce';
import { isDone } from './money';

export type Line = Pick<TemporaryCartItem, 'id' | 'shopid'>;

const DONE = { status: 200, message: '' };

/** Removes a line. If the answer was lost, it counts as removed once the cart doesn't have it any more. */
export function removeLine(userId: string | undefined, id: number) {
  const remove = sendOnce(
    async (deleteid: number) =>
      (await client.request(DELETE_TEMPORARY_CART_ITEM, { input: { deleteid } })).deleteTemporaryCartItem,
    async (deleteid) => {
      const { getAllTemporaryCart: cart } = await client.request(GET_ALL_TEMPORARY_CART, { input: { userId } });
      return cart?.items.some((line) => line.id === deleteid) ? undefined : DONE;
    },
  );
  return remove(id);
}

/** Changes only the quantity of a line. */
export async function keepPieces(userid: string, line: TemporaryCartItem, quantity: number) {
  const { id: updateid, shopid, branchid, productid, addonsDetails, notes, orderInstructions } = line;
  const addons = addonsDetails.map((addon) => addon.id);
  const dish = { productid, quantity, addons, notes: notes ?? '', order_instructions: orderInstructions ?? '' };
  const input = { updateid, userid, shopid, branchid, ...dish };
  return (await client.request(PATCH_TEMPORARY_CART_ITEM, { input })).patchTemporaryCartItem;
}

export async function removeLines(userId: string | undefined, lines: readonly Line[]) {
  const answers = await Promise.all(lines.map(({ id }) => removeLine(userId, id)));
  return answers.find((answer) => !isDone(answer)) ?? DONE;
}

/** Empties the cart. If the service can't do that at once, the lines are removed one by one. */
export async function emptyCart(userid: string, lines: readonly Line[]) {
  const input = { userid, shopid: lines[0]?.shopid ?? 0, branchid: 0 };
  const atOnce = await client.request(DELETE_SHOP_TEMPORARY_CART, { input }).catch(() => undefined);
  return atOnce && isDone(atOnce.deleteShopTemporaryCart) ? DONE : removeLines(userid, lines);
}
