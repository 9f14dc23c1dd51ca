import { useAppSelector } from '@/store';
import { toCentavos } from '@/utils/amounts';

/**
 * Whether the signed-in person has a wallet, and what can be paid with it, in centavos: nothing without one, and
 * undefined as long as nobody could read it.
 */
export function useWalletBalance() {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const isKnown = useAppSelector((state) => Boolean(state.zarvikWallet.id));
  const balance = useAppSelector((state) => state.zarvikWallet.wallet.balance);
  return { hasWallet, balance: hasWallet && !isKnown ? undefined : toCentavos(hasWallet ? balance : 0) };
}

/** Of a balance that nobody could read, the wallet itself knows whether it is enough. */
export const covers = (balance: number | undefined, total: number) => balance === undefined || balance >= total;
