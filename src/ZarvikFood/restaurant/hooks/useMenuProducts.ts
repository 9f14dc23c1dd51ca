import { GET_PRODUCTS_BY_SHOP_CATEGORY } from '@/graphql/food/products';
import { useFoodPages } from '../../hooks/useFoodPages';

/** The id of the tab with the whole menu, once the tabs have loaded. */
const ALL = '0';

/** The dishes of a category, or all of them. The first page is read again whenever the screen comes back. */
export function useMenuProducts(id: string | number, catId?: string) {
  return useFoodPages(GET_PRODUCTS_BY_SHOP_CATEGORY, {
    input: { id, catId: catId === ALL ? undefined : catId },
    rowsOf: (data) => data.getProductsByShopCategory,
    joinBy: (product) => product.Id,
    showsKept: true,
    rereads: true,
  });
}
