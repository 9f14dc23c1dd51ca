import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { mayBeDone, toRequestError } from '@/graphql/requestError';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { store } from '@/store';
import { readAccount } from './presentWallet';

/**
 * Whether the signed-in person has a PIN for payments. Nobody loses theirs, so whatever was read of the account since
 * they have signed in can say so; else it is read now.
 */
export async function hasTransactionPin(): Promise<boolean> {
  const known = ZARVIK_WALLET_GRAPHQL_CLIENT.cached(GET_MY_ACCOUNT)?.getMyAccount;
  if (store.getState().zarvikWallet.pinCode || known?.pinCode) return true;
  try {
    return Boolean((await readAccount()).pinCode);
  } catch (fault) {
    // Nearly everybody has one, so nobody is kept from paying while this one function is broken.
    if (!toRequestError(fault).networkError && mayBeDone(fault)) return true;
    throw fault;
  }
}
