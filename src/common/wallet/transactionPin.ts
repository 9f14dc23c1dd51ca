import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { store } from '@/store';
import { fetchAccount } from './currentWallet';

/**
 * Whether the user has a PIN for payments. The account is only fetched if the cached one has no PIN, because a PIN is
 * never removed.
 */
export async function hasTransactionPin(): Promise<boolean> {
  const cachedAccount = ZARVIK_WALLET_GRAPHQL_CLIENT.cached(GET_MY_ACCOUNT)?.getMyAccount;
  if (store.getState().zarvikWallet.pinCode || cachedAccount?.pinCode) return true;
  return Boolean((await fetchAccount()).pinCode);
}
