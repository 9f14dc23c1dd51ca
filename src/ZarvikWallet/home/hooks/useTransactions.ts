import { useRef, useState } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { useQuery } from '@/graphql/useRequest';
import { GET_TRANSACTIONS_PAGINATE, type WalletTransaction } from '@/graphql/wallet/transactions';

interface Page {
  edges: { node: WalletTransaction }[];
  pageInfo: { endCursorId?: string | null; hasNextPage: boolean };
}

const FIRST = { input: { afterCursorId: null } };
const client = ZARVIK_WALLET_GRAPHQL_CLIENT;

/** All transactions of the wallet, newest first and page by page. */
export function useTransactions() {
  const navigation = useAppNavigation();
  const alert = useAlert();
  const [{ edges, pageInfo }, setPage] = useState<Page>({ edges: [], pageInfo: { hasNextPage: false } });
  /** The page that was asked for last: a list reports its end more than once. */
  const asked = useRef<string>(undefined);

  const { loading, refetch } = useQuery(GET_TRANSACTIONS_PAGINATE, {
    client,
    variables: FIRST,
    onCompleted: (data) => {
      asked.current = undefined;
      setPage(data.getTransactionsPaginate);
    },
    onError: (error) => onErrorAlert({ alert, error, navigation }),
  });

  async function readOn() {
    const { endCursorId, hasNextPage } = pageInfo;
    if (!hasNextPage || !endCursorId || asked.current === endCursorId) return;
    asked.current = endCursorId;
    try {
      const { getTransactionsPaginate: next } = await client.request(GET_TRANSACTIONS_PAGINATE, {
        input: { afterCursorId: endCursorId },
      });
      // Only behind the rows that it follows: the list may have been read anew in the meantime.
      setPage((page) =>
        page.pageInfo.endCursorId === endCursorId
          ? { edges: [...page.edges, ...next.edges], pageInfo: next.pageInfo }
          : page,
      );
    } catch {
      // The next time that the end is reached asks once more.
      asked.current = undefined;
    }
  }

  return { transactions: edges, hasMore: pageInfo.hasNextPage, loading, refresh: refetch, readOn };
}
