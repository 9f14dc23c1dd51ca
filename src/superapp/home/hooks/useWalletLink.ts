import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { getInitialUrl } from '@/platform/links';

/** A link to the wallet is a scheme of nine characters, and then this word. */
const WALLET = 'wallet';
const SCHEME_LENGTH = 9;

/**
 * The phone reports the link that started the app until the app ends. The home can open several times meanwhile, but
 * follows the link only once.
 */
let followed = false;

/** Opens the wallet when the app was started by a link to it. */
export function useWalletLink() {
  const navigation = useAppNavigation();
  useEffect(() => {
    getInitialUrl().then((url) => {
      if (followed || url?.slice(SCHEME_LENGTH) !== WALLET) return;
      followed = true;
      navigation.navigate('ZarvikWalletLoginPage');
    });
  }, [navigation]);
}
