import { internationalNumber, isMobileNumber, nationalNumber } from '@/common/contacts/mobileNumber';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import type { WalletFavorite } from '@/graphql/wallet/favorites';
import { GET_ACCOUNT } from '@/graphql/wallet/sendMoney';
import { useOwnWallet } from '../../../foundation/hooks/useOwnWallet';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import { hasNoWallet } from '../../model/people';
import { NO_WALLET, NOBODY, recipientOf } from '../model/sendForm';
import { useFavorites } from './FavoritesContext';
import type { SendForm } from './useSendForm';

/** The ways to name a recipient: a number, which is looked up, or a favourite. */
export function useRecipientChoice(form: SendForm) {
  const own = useOwnWallet();
  const tellFailure = useTellFailure();
  const { setFavoriteId } = useFavorites();

  const [lookUp, lookup] = useRequest(GET_ACCOUNT, {
    client,
    onCompleted: ({ getAccount: { id, person, selfieImage } }) => form.setRecipient({ id, name: person, selfieImage }),
    onError(error) {
      if (hasNoWallet(error)) form.tell({ recipientMobileNo: NO_WALLET });
      else if (!error.networkError) tellFailure(error, { isPop: true });
    },
  });

  function changeNumber(digits: string) {
    lookup.reset();
    form.setRecipient(NOBODY);
    setFavoriteId(undefined);
    form.change('recipientMobileNo', digits);
    if (!isMobileNumber(digits)) return;
    const mobileNumber = internationalNumber(digits);
    if (mobileNumber === own.mobileNumber) form.tell({ recipientMobileNo: 'You cannot send money to yourself' });
    else lookUp({ input: { mobileNumber } });
  }

  function chooseFavorite({ id, favoriteAccount }: WalletFavorite) {
    lookup.reset();
    form.setRecipient(recipientOf(favoriteAccount));
    setFavoriteId(id);
    form.change('recipientMobileNo', nationalNumber(favoriteAccount.mobileNumber) ?? '');
  }

  return { changeNumber, chooseFavorite, isLookingUp: lookup.loading };
}
