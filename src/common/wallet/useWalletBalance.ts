import { useAppSelector } from '@/store';
import { toCentavos } from '@/utils/amounts';

/** What the signed-in person can pay with, in centavos; undefined for somebody without a wallet. */
export function useWalletBalance(): number | undefined {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const balance = useAppSelector((state) => state.zarvikWallet.wallet?.balance);
  return hasWallet ? toCentavos(balance) : undefined;
}
