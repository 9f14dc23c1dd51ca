import { GET_PRODUCTS_BY_SHOP_CATEGORY } from '@/graphql/food/products';
import { useFoodPages } from '../../hooks/useFoodPages';

/** The tab of the whole menu has this id, once the tabs have come. */
const ALL = '0';

/** A category's dishes, or all of them. The first page is read again at each return to the screen. */
export function useMenuProducts(id: string | number, catId?: string) {
  return useFoodPages(GET_PRODUCTS_BY_SHOP_CATEGORY, {
    input: { id, catId: catId === ALL ? undefined : catId },
    rowsOf: (data) => data.getProductsByShopCategory,
    joinBy: (product) => product.Id,
    showsKept: true,
    rereads: true,
  });
}
