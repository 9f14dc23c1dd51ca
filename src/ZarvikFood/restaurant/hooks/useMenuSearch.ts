import { useEffect, useState } from 'react';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { type FoodProduct, GET_SEARCH_PRODUCTS_BY_SHOP } from '@/graphql/food/products';
import { useRequest } from '@/graphql/useRequest';
import { useRefocus } from '@/utils/useRefocus';

const NO_PRODUCTS: FoodProduct[] = [];

/** Searches the dishes of a restaurant. `key` is the search text. */
export function useMenuSearch(id: string | number, key: string) {
  const [results, setResults] = useState<{ key?: string; products: FoodProduct[] }>();
  const [request, { error }] = useRequest(GET_SEARCH_PRODUCTS_BY_SHOP, {
    client: ZARVIK_FOOD_GRAPHQL_CLIENT,
    latestRunOnly: true,
    onCompleted: (data, variables) => setResults({ key: variables.input?.key, products: data.getSearchProductsByShop }),
  });
  useEffect(() => {
    if (key) request({ input: { id, key } });
  }, [request, id, key]);
  const refetch = () => key && request({ input: { id, key } });
  useRefocus(refetch);

  const hasResults = results?.key === key;
  return {
    products: hasResults ? results.products : NO_PRODUCTS,
    searching: key !== '' && !hasResults && !error,
    error,
    refetch,
  };
}
