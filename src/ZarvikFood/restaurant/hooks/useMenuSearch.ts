import { useEffect, useState } from 'react';
import { useRefocus } from '@/common/hooks/useRefocus';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { type FoodProduct, GET_SEARCH_PRODUCTS_BY_SHOP } from '@/graphql/food/products';
import { useRequest } from '@/graphql/useRequest';

/** The dishes of a restaurant that were last found. An empty text or a failure leaves them. */
export function useMenuSearch(id: string | number, key: string) {
  const [found, setFound] = useState<FoodProduct[]>([]);
  const [ask, { loading }] = useRequest(GET_SEARCH_PRODUCTS_BY_SHOP, {
    client: ZARVIK_FOOD_GRAPHQL_CLIENT,
    newestOnly: true,
    onCompleted: (data) => setFound(data.getSearchProductsByShop),
  });
  useEffect(() => {
    if (key) ask({ input: { id, key } });
  }, [ask, id, key]);
  useRefocus(() => key && ask({ input: { id, key } }));
  return { found, searching: loading };
}
