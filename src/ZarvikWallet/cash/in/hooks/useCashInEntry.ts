import { useEffect, useEffectEvent, useState } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAccount } from '@/common/wallet/useAccount';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { RequestError } from '@/graphql/requestError';
import { useQuery } from '@/graphql/useRequest';
import { GET_CASH_IN_PROVIDERS, GET_WALLET_REMAINING_CASH_IN } from '@/graphql/wallet/cashIn';
import { useAppDispatch } from '@/store';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import type { CashInTopUpParams } from '../../../routes';

const NO_PROVIDER = new RequestError({ graphQLErrors: [{ message: 'There is no cash-in provider.' }] });

/** Reads what a cash-in starts with, and has somebody without a PIN make one first. */
export function useCashInEntry({ amount, onCashIn }: CashInTopUpParams) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const tell = useTellFailure();
  const providers = useQuery(GET_CASH_IN_PROVIDERS, {
    client,
    onError: (error) => tell(error, { opening: 'Cash In' }),
  });
  const allowance = useQuery(GET_WALLET_REMAINING_CASH_IN, { client });
  const { zarwaAccount, getMyAccount, getMyAccountLoading, getMyAccountError } = useAccount();
  const { mobileNumber, pinCode } = zarwaAccount;
  const [isAccountRead, setAccountRead] = useState(!onCashIn && Boolean(mobileNumber));

  const open = useEffectEvent(() => {
    if (onCashIn) dispatch({ type: 'SET_ZARWA_EVENTS_REDIRECT', payload: { event: 'cashInTopUp', value: true } });
    if (!isAccountRead) getMyAccount().then(() => setAccountRead(true));
  });
  useEffect(() => open(), []);

  const lacksPin = isAccountRead && Boolean(mobileNumber) && !pinCode;
  const askForPin = useEffectEvent(() =>
    navigation.replace('ZarvikWalletRestricted', { component: 'noPin', amount, onCashIn }),
  );
  useEffect(() => {
    if (lacksPin) askForPin();
  }, [lacksPin]);

  const provider = providers.data?.getCashInProviders[0];
  const accountError = mobileNumber ? undefined : getMyAccountError;
  return {
    provider,
    remainingCashIn: allowance.data?.getWalletRemainingCashIn ?? 0,
    loading: providers.loading || allowance.loading || !isAccountRead || getMyAccountLoading || lacksPin,
    error: providers.error ?? allowance.error ?? accountError ?? (provider ? undefined : NO_PROVIDER),
    retry() {
      providers.refetch();
      allowance.refetch();
      if (getMyAccountError) getMyAccount();
    },
  };
}
