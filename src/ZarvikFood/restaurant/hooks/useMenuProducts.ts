import { useRef } from 'react';
import { GET_PRODUCTS_BY_SHOP_CATEGORY } from '@/graphql/food/products';
import { useFoodPages } from '../../hooks/useFoodPages';

/** A category's dishes, or without `catId` all of them. The first page is read again at each return to the screen. */
export function useMenuProducts(id: string | number, catId?: string) {
  const pages = useFoodPages(GET_PRODUCTS_BY_SHOP_CATEGORY, {
    input: { id, catId },
    rowsOf: (data) => data.getProductsByShopCategory,
    joinBy: (product) => product.Id,
    showsKept: true,
    rereads: true,
  });

  // The whole menu is asked for twice, before and after its tab has an id: its rows stay meanwhile.
  const wholeMenu = useRef<typeof pages.rows>(undefined);
  if (catId === undefined && pages.isLoaded) wholeMenu.current = pages.rows;
  return catId === '0' && !pages.isLoaded && wholeMenu.current
    ? { ...pages, rows: wholeMenu.current, isLoaded: true }
    : pages;
}
