import { useState } from 'react';
import { useAlert } from '@/common/overlay/AlertProvider';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { type FoundShop, GET_SEARCH_FOOD } from '@/graphql/food/shops';
import { useRequest } from '@/graphql/useRequest';
import { useFoodLocation } from '../../hooks/useFoodStore';
import { positionOf } from '../../model/location';

/** A search text and the restaurants that were last found. A failed search says so and leaves them. */
export function useShopSearch() {
  const alert = useAlert();
  const location = useFoodLocation();
  const [text, setText] = useState('');
  const [results, setResults] = useState<FoundShop[]>([]);
  const [ask, { loading, reset }] = useRequest(GET_SEARCH_FOOD, {
    client: ZARVIK_FOOD_GRAPHQL_CLIENT,
    newestOnly: true,
    onCompleted: ({ getSearchFood }) => setResults(text ? getSearchFood : []),
    onError: (error) => onErrorAlert({ alert, error }),
  });

  function clear() {
    reset();
    setText('');
    setResults([]);
  }

  const search = (foodName: string) => (foodName ? ask({ input: { foodName, ...positionOf(location) } }) : clear());

  return { text, setText, results, searching: loading, search, clear };
}
