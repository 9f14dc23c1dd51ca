import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { store } from '@/store';

/** Whether the signed-in person has a PIN for payments. An account that nobody has read yet is read first. */
export async function hasTransactionPin(): Promise<boolean> {
  if (store.getState().zarvikWallet.pinCode) return true;
  const { getMyAccount: account } = await ZARVIK_WALLET_GRAPHQL_CLIENT.request(GET_MY_ACCOUNT);
  store.dispatch({ type: 'SET_ZARVIKWALLET_ACCOUNT', payload: account });
  return Boolean(account.pinCode);
}
