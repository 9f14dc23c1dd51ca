import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BuildingBottom } from './status';

/** The bottom of a page, with its buttons above a picture of a skyline. */
export function PageFooter({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.footer, { paddingBottom: width * 0.24 }]}>
      {children}
      <BuildingBottom />
    </View>
  );
}

const styles = StyleSheet.create({ footer: { marginTop: 'auto', paddingHorizontal: 24, paddingTop: 8 } });
