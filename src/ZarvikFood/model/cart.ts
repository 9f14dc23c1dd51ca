import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import {
  CHECK_HAS_TEMPORARY_CART,
  DELETE_SHOP_TEMPORARY_CART,
  DELETE_TEMPORARY_CART_ITEM,
  GET_ALL_TEMPORARY_CART,
  GET_TEMPORARY_CART,
} from '@/graphql/food/cart';
import { sendOnce } from '@/graphql/sendOnce';
import { CART_CLIENT } from './cartClient';

export async function readCart(userId: string | undefined) {
  return (await CART_CLIENT.request(GET_ALL_TEMPORARY_CART, { input: { userId } })).getAllTemporaryCart ?? undefined;
}

export async function readLines(userId: string | undefined, shopId: number) {
  return (await CART_CLIENT.request(GET_TEMPORARY_CART, { input: { shopId, userId } })).getTemporaryCart?.items ?? [];
}

/** 0 without a cart. */
export async function shopOfCart(userId: string | undefined): Promise<number> {
  return (
    (await CART_CLIENT.request(CHECK_HAS_TEMPORARY_CART, { input: { userId } })).checkHasTemporaryCart?.shopid ?? 0
  );
}

/** Also done when the answer got lost and the cart no longer has the line. */
export function removeLine(userId: string | undefined, id: number) {
  const remove = sendOnce(
    async (deleteid: number) =>
      (await client.request(DELETE_TEMPORARY_CART_ITEM, { input: { deleteid } })).deleteTemporaryCartItem,
    async (deleteid) => {
      const isThere = (await readCart(userId))?.items.some((line) => line.id === deleteid);
      return isThere ? undefined : { status: 200, message: '' };
    },
  );
  return remove(id);
}

export async function emptyCart(userid: string, shopid: number) {
  const input = { userid, shopid, branchid: 0 };
  return (await client.request(DELETE_SHOP_TEMPORARY_CART, { input })).deleteShopTemporaryCart;
}
