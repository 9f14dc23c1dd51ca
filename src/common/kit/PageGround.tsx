import { ImageBackground, type ImageBackgroundProps, StyleSheet } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

/** A picture behind a page with text fields. It keeps its size while the keyboard takes a part of the page. */
export function PageGround({ style, ...ground }: Omit<ImageBackgroundProps, 'imageStyle'>) {
  const { height } = useSafeAreaFrame();
  return <ImageBackground {...ground} style={[styles.page, style]} imageStyle={{ minHeight: height }} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
