import { useParams } from '@/common/navigation/hooks';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';

/** Only has a title: received money is in the logs of sent money. */
export function ZarvikWalletReceiveMoneyLogs() {
  useWalletHeader({ title: useParams<'ZarvikWalletReceiveMoneyLogs'>().title });
  return null;
}
