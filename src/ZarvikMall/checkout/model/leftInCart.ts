import { GET_MY_CART } from '@/graphql/mall/cart';
import { unsavedProducts } from '../../cart/model/changes';
import type { MallCheckoutItem, MallCheckoutShopGroup } from '../../model/checkoutBody';
import { readCustomer } from '../../model/customer';
import { isSameId } from '../../model/format';
import { askShop } from '../../model/requests';
import { itemsOf } from './money';

/** What of an order still lies in the cart, from which another phone may have ordered it; nothing when nobody can tell. */
export async function leftInCart(groups: MallCheckoutShopGroup[]): Promise<MallCheckoutShopGroup[] | undefined> {
  const unsaved = unsavedProducts();
  const customer = await readCustomer();
  const answer = customer && (await askShop(GET_MY_CART, { input: { userId: customer.userId } }));
  const lines = answer?.getMyCart?.parsed.flatMap(({ data }) => data);
  return (
    lines &&
    withItems(groups, (item) => {
      const line = lines.find(({ product }) => isSameId(product.Id, item.id));
      if (!line) return [];
      const qty = unsaved.includes(String(item.id)) ? item.qty : Math.min(item.qty, line.quantity);
      return [{ ...item, qty, amount: Number(item.product.price) * qty }];
    })
  );
}

/** The shops with what is to become of each item. Those without any go. */
export function withItems(
  groups: MallCheckoutShopGroup[],
  change: (item: MallCheckoutItem) => MallCheckoutItem[],
): MallCheckoutShopGroup[] {
  return groups.flatMap((group) => {
    const items = itemsOf(group).flatMap(change);
    return items.length > 0 ? [{ shop: group.shop, data: [items] }] : [];
  });
}
