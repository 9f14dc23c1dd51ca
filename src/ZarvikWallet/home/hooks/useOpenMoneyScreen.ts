import { ACCOUNT_TYPE, APP_FLAVOR } from '@/buildInfo';
import { useThrottle } from '@/common/hooks/useThrottle';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAccount } from '@/common/wallet/useAccount';
import { Alert } from '@/platform/alert';

/** The wallet's screens that move money and take no parameters when they are opened from the home. */
export type MoneyRoute =
  | 'ZarvikWalletPaymentOptions'
  | 'WalletCashInLanding'
  | 'ZarvikWalletBankTransferHome'
  | 'ZarvikWalletSendMoneyTransaction'
  | 'ZarvikWalletScanQrHome'
  | 'ZarvikWalletCashOutOTCHome'
  | 'ZarvikWalletRequestMoney';

/**
 * Returns a function that opens one of these screens. It shows a message instead if this build has only the basic
 * wallet, and first asks for a transaction PIN if there is none.
 */
export function useOpenMoneyScreen() {
  const navigation = useAppNavigation();
  const { checkIfTpinIsSet } = useAccount();
  return useThrottle((route: MoneyRoute) => {
    // Without `Number`, the compiler would only accept a comparison with this build's value.
    if (APP_FLAVOR === 'D' && Number(ACCOUNT_TYPE) === 2) {
      Alert.alert('', 'Use the zarvik customer app for zarvikwallet full features.');
    } else if (checkIfTpinIsSet()) {
      navigation.navigate(route);
    }
  }, 2000);
}
