import { useEffect, useEffectEvent, useState } from 'react';
import type { FetchPolicy, GraphQLDocument } from '@/graphql/client';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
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
}

export const ofCustomer = (customer?: ZarvikMallUser) => customer && { input: { userId: customer.userId } };

/** A list of the stored customer's that comes in one answer. A failed load keeps the rows. */
export function useCustomerRows<Data, Variables, Row>(
  document: GraphQLDocument<Data, Variables>,
  { variablesOf, rowsOf, policy, onLoaded, onError = logFailure }: Source<Data, Variables, Row>,
) {
  const [rows, setRows] = useState<readonly Row[]>([]);
  const [isReading, setReading] = useState(true);
  const [send, { loading }] = useRequest(document, {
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

  async function reload() {
    setReading(true);
    const variables = variablesOf(await readCustomer());
    if (variables) send(variables);
    setReading(false);
  }

  const open = useEffectEvent(reload);
  useEffect(() => void open(), []);

  return { rows, setRows, loading: isReading || loading, reload };
}
