import { useState } from 'react';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { type FoundShop, GET_SEARCH_FOOD } from '@/graphql/food/shops';
import { useRequest } from '@/graphql/useRequest';
import { useFoodLocation } from '@/ZarvikFood/hooks/useFoodStore';
import { positionOf } from '@/ZarvikFood/model/location';

/** A search text and the restaurants that were last found. */
export function useShopSearch() {
  const location = useFoodLocation();
  const [text, setText] = useState('');
  const [results, setResults] = useState<FoundShop[]>([]);
  const [request, { data, loading, error, reset }] = useRequest(GET_SEARCH_FOOD, {
    client: ZARVIK_FOOD_GRAPHQL_CLIENT,
    latestRunOnly: true,
    onCompleted: ({ getSearchFood }) => setResults(text ? getSearchFood : []),
  });

  function clear() {
    reset();
    setText('');
    setResults([]);
  }

  const search = (foodName: string) => (foodName ? request({ input: { foodName, ...positionOf(location) } }) : clear());

  return { text, setText, results, searching: loading, hasSearched: Boolean(data), error, search, clear };
}
