import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { setSecureWindow } from '@/platform/secureWindow';
import { useAppSelector } from '@/store';

interface FlagSecureScreenProps {
  enable?: boolean;
  children: ReactNode;
}

/**
 * Keeps its content out of screenshots if the wallet service asks for that. It protects the whole window, and so also
 * the screens that open next.
 */
export function FlagSecureScreen({ enable = true, children }: FlagSecureScreenProps) {
  const isAsked = useAppSelector((state) => state.zarvikWallet.constants.androidFlagSecure === '1');
  useEffect(() => {
    if (isAsked) setSecureWindow(enable);
  }, [isAsked, enable]);
  return <View style={styles.screen}>{children}</View>;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
