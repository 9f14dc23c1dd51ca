import { useAppSelector } from '@/store';
import { fullName } from '@/utils/fullName';

/** What the forms read of the signed-in person's wallet. Amounts are pesos. */
export function useOwnWallet() {
  const { mobileNumber = '', person, wallet } = useAppSelector((state) => state.zarvikWallet);
  return {
    mobileNumber,
    person,
    name: fullName(person),
    emailAddress: person.emailAddress ?? '',
    balance: wallet.balance,
    transferableBalance: wallet.transferableBalance ?? 0,
    currency: wallet.currency?.code ?? '',
    currencyId: wallet.currency?.id ?? '',
  };
}
