import type { ReactNode } from 'react';
import { RefreshControl, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FOOD_COLOR } from '../theme';

/** A white screen. As a tab it leaves the lower edge to the tab bar. */
export function Page({ children, isTab = false }: { children: ReactNode; isTab?: boolean }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.page, !isTab && { paddingBottom: bottom }]}>{children}</View>;
}

export function pullToRefresh(refreshing: boolean, onRefresh: () => unknown, more?: Partial<RefreshControlProps>) {
  const { amber } = FOOD_COLOR;
  return <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[amber]} tintColor={amber} {...more} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: FOOD_COLOR.white } });
