import type { PageInfo, Position } from '@/common/lists/pager';
import { usePagedRows } from '@/common/lists/usePagedRows';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { GET_TRANSACTIONS_PAGINATE } from '@/graphql/wallet/transactions';

/** All transactions of the wallet, newest first and page by page. */
export function useTransactions() {
  const navigation = useAppNavigation();
  const alert = useAlert();
  return usePagedRows({
    ask: getTransactions,
    onError: (error, { page }) => page === 0 && onErrorAlert({ alert, error, navigation }),
  });
}

async function getTransactions({ after }: Position<PageInfo & { endCursorId?: string | null }>) {
  const input = { afterCursorId: after?.endCursorId ?? null };
  return (await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_TRANSACTIONS_PAGINATE, { input })).getTransactionsPaginate;
}
