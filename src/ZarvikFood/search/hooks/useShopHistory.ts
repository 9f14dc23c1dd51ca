import { useEffect, useState } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { FoundShop } from '@/graphql/food/shops';
import { clearShopHistory, getShopHistory, saveNewShopHistory } from '../../model/storage';
import { withShop } from '../model/history';

/** The storage logs its failures, and the screen keeps what it shows. */
const letGo = () => {};

/** The restaurants that were last opened from a search. */
export function useShopHistory() {
  const navigation = useAppNavigation();
  const [history, setHistory] = useState<FoundShop[]>([]);
  useEffect(() => {
    getShopHistory().then(setHistory);
  }, []);

  const clear = () => clearShopHistory().then(() => setHistory([]), letGo);

  function keep(list: FoundShop[]) {
    if (list.length === 0) return clear();
    setHistory(list);
    saveNewShopHistory(list).catch(letGo);
  }

  return {
    history,
    clear,
    remove: (shop: FoundShop) => keep(history.filter(({ id }) => id !== shop.id)),
    open(item: FoundShop) {
      keep(withShop(history, item));
      navigation.navigate('ZarvikFoodShopOverview', { item });
    },
  };
}
