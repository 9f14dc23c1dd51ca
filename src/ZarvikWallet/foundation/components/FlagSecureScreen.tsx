import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { setSecureWindow } from '@/platform/secureWindow';
import { useAppSelector } from '@/store';

interface FlagSecureScreenProps {
  enable?: boolean;
  children: ReactNode;
}

/**
 * Blocks screenshots if the wallet service requires it. This applies to all screens that open later too, until the
 * app's home allows screenshots again.
 */
export function FlagSecureScreen({ enable = true, children }: FlagSecureScreenProps) {
  const isRequired = useAppSelector((state) => state.zarvikWallet.constants.androidFlagSecure === '1');
  useEffect(() => {
    if (isRequired) setSecureWindow(enable);
  }, [isRequired, enable]);
  return <View style={styles.screen}>{children}</View>;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
