import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import { setSecureWindow } from '@/platform/secureWindow';
import { Advertisements } from '../components/Advertisements';
import { Header, HeaderSearchField } from '../components/HomeHeader';
import { Menu } from '../components/Menu';
import { useAppLinks } from '../hooks/useAppLinks';
import { useDefaultAddress } from '../hooks/useDefaultAddress';
import { usePushRouting } from '../hooks/usePushRouting';
import { useUserHash } from '../hooks/useUserHash';
import { useWalletLink } from '../hooks/useWalletLink';

/** The home. While it is open, it also answers opened pushes and links. */
export function ZarvikLandingHome() {
  usePushRouting();
  useUserHash();
  useDefaultAddress();
  useWalletLink();
  useAppLinks();

  // Wallet screens forbid screenshots. Back at the home, they are allowed again.
  useFocusEffect(
    useCallback(() => {
      setSecureWindow(false);
    }, []),
  );

  return (
    <View style={styles.screen}>
      <Advertisements Header={Header} HeaderSearchField={HeaderSearchField} Menu={Menu} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
});
