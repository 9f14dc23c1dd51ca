import { useCallback, useState } from 'react';
import { usePull } from '@/common/hooks/usePull';
import { useTimeout } from '@/common/hooks/useTimeout';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { toRequestError } from '@/graphql/requestError';
import { useQuery, useRequest } from '@/graphql/useRequest';
import {
  GET_BANK_ACCOUNTS_PAGINATE,
  GET_HIGHLIGHTED_BANKS,
  POST_COMPUTE_CONVENIENCE_FEE,
} from '@/graphql/wallet/banks';
import { useFocusReading } from '@/utils/useRefocus';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import { FAVORITE_IS_GONE, isBankDeactivated } from '../model/bankForm';

const FIRST_PAGE = { input: { afterCursorId: null, afterCursorUpdatedAt: null } };

/** How long the banks wait for the favourites, which show above them. */
const PATIENCE = 1000;

export function useBankHome() {
  const tellFailure = useTellFailure();
  const [isProbing, setProbing] = useState(false);
  const banks = useQuery(GET_HIGHLIGHTED_BANKS, { client });
  const hasBanks = Boolean(banks.data ?? banks.error);
  /** Decided once for each visit: favourites that come later would push the banks down while somebody presses one. */
  const [favoritesPlace, setPlace] = useState<'above' | 'below'>();
  const settle = () => setPlace((place) => place ?? 'above');
  useTimeout(() => setPlace((place) => place ?? 'below'), PATIENCE, { subject: hasBanks });
  const [readSaved, saved] = useRequest(GET_BANK_ACCOUNTS_PAGINATE, { client, onCompleted: settle, onError: settle });
  useFocusReading(useCallback(() => readSaved(FIRST_PAGE), [readSaved]));

  const reload = () => Promise.all([banks.refetch(), readSaved(FIRST_PAGE)]);
  const { refreshing, onRefresh: refresh } = usePull(reload);

  /** Asks for the fee of one peso, only to hear whether the bank still takes transfers. */
  async function postCheckFavorite(cashOutBankId: string) {
    setProbing(true);
    try {
      await client.request(POST_COMPUTE_CONVENIENCE_FEE, { input: { amount: 1, cashOutBankId } });
      return true;
    } catch (fault) {
      const error = toRequestError(fault);
      tellFailure(error, isBankDeactivated(error) ? { message: FAVORITE_IS_GONE, onPress: refresh } : {});
      return false;
    } finally {
      setProbing(false);
    }
  }

  return {
    banks: favoritesPlace && banks.data?.getHighlightedBanks,
    favoritesPlace,
    favorites: saved.data?.getBankAccountsPaginate.edges.map(({ node }) => node),
    readingFavorites: { isReading: saved.loading, onRetry: () => readSaved(FIRST_PAGE) },
    error: favoritesPlace && banks.error,
    refreshing,
    reload,
    refresh,
    postCheckFavorite,
    isProbing,
  };
}
