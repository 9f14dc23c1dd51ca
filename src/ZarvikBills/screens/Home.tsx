import { useCallback, useEffect } from 'react';
import { ImageBackground, RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { usePull } from '@/common/hooks/usePull';
import { Advertisement } from '@/common/presets/billsload/Advertisement';
import { LoadingIndicator, SomethingWentWrong } from '@/common/presets/billsload/kit';
import { useHeader } from '@/common/presets/billsload/useHeader';
import { COLOR } from '@/common/theme/standard';
import { useAccount } from '@/common/wallet/useAccount';
import { GET_ADVERTISEMENTS } from '@/graphql/billsload/advertisements';
import { GET_BILL_TYPES } from '@/graphql/billsload/billers';
import { GET_FAVORITES_BILLS_ITEMS } from '@/graphql/billsload/favorites';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import { useAppSelector } from '@/store';
import { useFocusReading } from '@/utils/useRefocus';
import { BillerTypeList } from '../components/home/BillerTypeList';
import { FavoriteList } from '../components/home/FavoriteList';

const CLIENT = { client: ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT };

export function Home() {
  useHeader({});
  useFreshWalletAccount();
  const [getAdvertisements, advertisements] = useRequest(GET_ADVERTISEMENTS, CLIENT);
  const [getBillTypes, billTypes] = useRequest(GET_BILL_TYPES, CLIENT);
  const [getFavorites, favorites] = useRequest(GET_FAVORITES_BILLS_ITEMS, CLIENT);

  const load = useCallback(
    () =>
      Promise.all([
        getAdvertisements({ input: { service: 'BILLS' } }),
        getBillTypes(),
        getFavorites({ input: { afterCursorId: null, afterCursorUpdatedAt: null } }),
      ]),
    [getAdvertisements, getBillTypes, getFavorites],
  );
  useFocusReading(load);
  const pull = usePull(load);

  const error = billTypes.error ?? favorites.error ?? advertisements.error;
  if (error) return <SomethingWentWrong error={error} onRefetch={load} />;
  // All at once: what came later would push the types away under a finger, and put a favourite in their place.
  const isComplete = billTypes.data && favorites.data && advertisements.data;
  if (!isComplete && !pull.refreshing) return <LoadingIndicator isLoading isFlex />;

  const ads = advertisements.data?.getAdvertisements.filter(({ type }) => type === '2') ?? [];
  const favoriteBills = favorites.data?.getFavoriteBillsPaginate.edges ?? [];
  const types = billTypes.data?.getBillTypes ?? [];
  return (
    <ImageBackground source={require('@/assets/bills/images/screen-bg.png')} style={styles.screen}>
      <ScrollView
        refreshControl={<RefreshControl {...pull} colors={[COLOR.ORANGE]} />}
        contentContainerStyle={styles.content}
      >
        {ads.length > 0 && <Advertisement ads={ads} />}
        {favoriteBills.length > 0 && <FavoriteList favoriteBills={favoriteBills} />}
        {types.length > 0 && <BillerTypeList billTypes={types} />}
      </ScrollView>
    </ImageBackground>
  );
}

/** The forms compare an amount with the balance that the store holds. */
function useFreshWalletAccount() {
  const accountId = useAppSelector((state) => state.session.user.zarvikWalletAccountId);
  const { getMyAccount } = useAccount({ isOnErrorAlert: false });
  useEffect(() => {
    if (accountId) getMyAccount();
  }, [accountId, getMyAccount]);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
});
