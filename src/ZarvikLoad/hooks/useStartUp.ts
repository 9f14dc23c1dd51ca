import { useEffect, useState } from 'react';
import { useTimeout } from '@/common/hooks/useTimeout';
import { useAppNavigation } from '@/common/navigation/hooks';
import { GET_ADVERTISEMENTS } from '@/graphql/billsload/advertisements';
import { GET_LOAD_CATEGORIES, type LoadCategory } from '@/graphql/billsload/load';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';

const SPLASH = 1500;

/** What the home reads while its splash shows. A service that doesn't come up leads to the maintenance screen. */
export function useStartUp(onCategories: (categories: LoadCategory[]) => void) {
  const navigation = useAppNavigation();
  const [isSplash, setSplash] = useState(true);
  const ads = useQuery(GET_ADVERTISEMENTS, { client });
  const categories = useQuery(GET_LOAD_CATEGORIES, {
    client,
    newestOnly: true,
    onCompleted: (data) => onCategories(data.getLoadCategories),
  });
  const error = categories.error ?? ads.error;

  const [failedInSplash, setFailedInSplash] = useState(false);
  useTimeout(() => {
    setFailedInSplash(Boolean(error));
    setSplash(false);
  }, SPLASH);

  const isDown = !isSplash && (failedInSplash || (Boolean(error) && !categories.data));
  useEffect(() => {
    if (isDown) navigation.replace('SuperAppServiceMaintenance', { service: 'LOAD' });
  }, [isDown, navigation]);

  const adsOfType = (wanted: number) => ads.data?.getAdvertisements.filter(({ type }) => Number(type) === wanted) ?? [];
  return {
    isSplash: isSplash || isDown,
    categories: categories.data?.getLoadCategories,
    adHighlight: adsOfType(1),
    adsRegular: adsOfType(2),
    error,
    loading: categories.loading || ads.loading,
    refresh() {
      categories.refetch();
      ads.refetch();
    },
  };
}
