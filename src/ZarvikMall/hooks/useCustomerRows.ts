import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import type { FetchPolicy, GraphQLDocument } from '@/graphql/client';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import { useNewest } from '@/utils/useNewest';
import { useFocusReading } from '@/utils/useRefocus';
import { readCustomer, type ZarvikMallUser } from '../model/customer';
import { FROM_SHOP, logFailure } from '../model/requests';

interface Source<Data, Variables, Row> {
  /** Nothing is sent without variables. */
  variablesOf: (customer?: ZarvikMallUser) => NoInfer<Variables> | undefined;
  /** An answer without rows leaves those that are shown. */
  rowsOf: (data: Data) => readonly Row[] | null | undefined;
  policy?: FetchPolicy;
  onLoaded?: (rows: readonly Row[]) => void;
  onError?: (error: RequestError) => void;
  /** Reads the rows again whenever the screen comes to the front. A history needs that. */
  rereads?: boolean;
}

export const ofCustomer = (customer?: ZarvikMallUser) => customer && { input: { userId: customer.userId } };

/**
 * A list of the stored customer's that arrives in one answer. If a load fails, the old rows stay until the screen comes
 * back to the front, and the list is read again.
 */
export function useCustomerRows<Data, Variables, Row>(
  document: GraphQLDocument<Data, Variables>,
  { variablesOf, rowsOf, policy, onLoaded, onError = logFailure, rereads = false }: Source<Data, Variables, Row>,
) {
  const [rows, setRows] = useState<readonly Row[]>([]);
  const [isReading, setReading] = useState(true);
  /** The rows stay in sight meanwhile. */
  const [isRereading, setRereading] = useState(false);
  const [send, { loading, error }] = useRequest(document, {
    ...FROM_SHOP,
    policy,
    newestOnly: true,
    onCompleted(data) {
      const loaded = rowsOf(data);
      if (!loaded) return;
      setRows(loaded);
      onLoaded?.(loaded);
    },
    onError,
  });

  async function read(isAgain: boolean) {
    setReading(true);
    setRereading(isAgain);
    const variables = variablesOf(await readCustomer());
    if (variables) send(variables);
    setReading(false);
  }

  const reload = () => read(false);
  const reread = () => read(rows.length > 0);
  const open = useEffectEvent(reload);
  useEffect(() => void open(), []);
  const isBusy = isReading || loading;
  // A tab may have loaded its rows long before somebody first opens it.
  const refresh = useNewest(() => !isBusy && (rereads || error) && reread());
  useFocusReading(useCallback(() => refresh.current(), [refresh]));

  return {
    rows,
    setRows,
    loading: isBusy && !isRereading,
    isUpdating: isBusy && isRereading,
    hasFailed: Boolean(error),
    reload,
    reread,
  };
}
