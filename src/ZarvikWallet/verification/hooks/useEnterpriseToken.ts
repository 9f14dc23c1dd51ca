import { useEffect, useState } from 'react';
import { GET_USER_ZARVIK_WALLET_DATA } from '@/graphql/main/walletAccount';
import { useQuery } from '@/graphql/useRequest';
import { getItem, setItem } from '@/platform/storage';
import { useAppSelector } from '@/store';

const TOKEN_KEY = 'zarvikWalletEnterpriseToken';

/** Fetches the token that the wizard needs, unless it is stored. Users who come from a checkout don't have it yet. */
export function useEnterpriseToken() {
  const userId = useAppSelector((state) => state.session.user.id);
  const [tokenState, setTokenState] = useState<'checking' | 'missing' | 'ready'>('checking');
  useEffect(() => {
    getItem(TOKEN_KEY).then((token) => setTokenState(token ? 'ready' : 'missing'));
  }, []);

  const { error, refetch } = useQuery(GET_USER_ZARVIK_WALLET_DATA, {
    policy: 'no-cache',
    variables: { input: { userId } },
    skip: tokenState !== 'missing',
    onCompleted: async ({ getUserZarvikWalletData: wallet }) => {
      if (wallet?.enterpriseToken) await setItem(TOKEN_KEY, wallet.enterpriseToken);
      setTokenState('ready');
    },
  });
  return { ready: tokenState === 'ready', error, refetch };
}
