import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LIGHT } from '@/common/theme/classic';

export function Shadow({ children }: { children?: ReactNode }) {
  return <View style={styles.shadow}>{children}</View>;
}

export function Hairline() {
  return <View style={styles.hairline} />;
}

const styles = StyleSheet.create({
  shadow: { borderRadius: 10, backgroundColor: 'white', boxShadow: '0 2px 3.84px rgba(0,0,0,0.25)' },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: LIGHT },
});
