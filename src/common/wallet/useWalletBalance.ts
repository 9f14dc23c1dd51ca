import { useAppSelector } from '@/store';
import { toCentavos } from '@/utils/amounts';
import { useAreOld } from './knownFigures';

/**
 * Whether the signed-in person has a wallet, and its balance in centavos: nothing without one, and undefined as long as
 * nobody could read it. An old balance still shows, but isn't `spendable`: it refuses no payment.
 */
export function useWalletBalance() {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const isKnown = useAppSelector((state) => Boolean(state.zarvikWallet.id));
  const pesos = useAppSelector((state) => state.zarvikWallet.wallet.balance);
  const isOld = useAreOld('balance');
  const balance = hasWallet && !isKnown ? undefined : toCentavos(hasWallet ? pesos : 0);
  return { hasWallet, balance, spendable: hasWallet && isOld ? undefined : balance };
}

/** Of a balance that nobody could read, the wallet itself knows whether it is enough. */
export const covers = (balance: number | undefined, total: number) => balance === undefined || balance >= total;
