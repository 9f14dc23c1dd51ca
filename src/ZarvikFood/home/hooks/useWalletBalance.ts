import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { useAppSelector } from '@/store';

/** The wallet's balance, read whenever the screen comes to the front; null for somebody without a wallet. */
export function useWalletBalance() {
  const user = useAppSelector((state) => state.session.user);
  const [balance, setBalance] = useState(0);
  const [read, { loading, error, reset }] = useRequest(GET_MY_ACCOUNT, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    newestOnly: true,
    onCompleted: ({ getMyAccount }) => getMyAccount?.wallet && setBalance(getMyAccount.wallet.balance),
  });
  useFocusEffect(
    useCallback(() => {
      if (user.zarvikWalletAccountId) read();
      else reset();
    }, [user, read, reset]),
  );
  return {
    walletBalance: user.zarvikWalletAccountId ? balance : null,
    getMyAccount: () => read(),
    waiting: loading || Boolean(error),
  };
}
