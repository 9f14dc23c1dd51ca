import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { getInitialUrl } from '@/platform/links';

/** A link to the wallet consists of a scheme with nine characters and this path. */
const WALLET_PATH = 'wallet';
const SCHEME_LENGTH = 9;

/** The home may mount several times, and the phone reports the link that started the app each time. */
let isLinkHandled = false;

/** Opens the wallet when the app was started by a link to it. */
export function useWalletLink() {
  const navigation = useAppNavigation();
  useEffect(() => {
    getInitialUrl().then((url) => {
      if (isLinkHandled || url?.slice(SCHEME_LENGTH) !== WALLET_PATH) return;
      isLinkHandled = true;
      navigation.navigate('ZarvikWalletLoginPage');
    });
  }, [navigation]);
}
