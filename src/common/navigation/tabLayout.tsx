import { type ReactNode, useMemo } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenFrame } from './ScreenFrame';

/** Surrounds every tab. The tab bar below it keeps clear of the phone's own bar, so the tab needn't. */
export const tabLayout = ({ children }: { children: ReactNode }) => (
  <AboveTabBar>
    <ScreenFrame>{children}</ScreenFrame>
  </AboveTabBar>
);

function AboveTabBar({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const left = useMemo(() => ({ ...insets, bottom: 0 }), [insets]);
  return <SafeAreaInsetsContext value={left}>{children}</SafeAreaInsetsContext>;
}
