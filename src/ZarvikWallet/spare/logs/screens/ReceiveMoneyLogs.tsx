import { useParams } from '@/common/navigation/hooks';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';

/** What was received stands in the logs of sending; this one has only its title. */
export function ZarvikWalletReceiveMoneyLogs() {
  useWalletHeader({ title: useParams<'ZarvikWalletReceiveMoneyLogs'>().title });
  return null;
}
