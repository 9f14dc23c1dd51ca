import { useParams } from '@/common/navigation/hooks';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';

/** An empty screen with a title. Received money is listed in the logs of sent money. */
export function ZarvikWalletReceiveMoneyLogs() {
  useWalletHeader({ title: useParams<'ZarvikWalletReceiveMoneyLogs'>().title });
  return null;
}
