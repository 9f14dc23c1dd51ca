import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';

export interface LoadingIndicatorProps {
  isLoading?: boolean;
  /** Fills the available space, and centers the spinner in it. */
  isFlex?: boolean;
  size?: 'small' | 'large';
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function LoadingIndicator({
  isLoading = false,
  isFlex = false,
  size = 'large',
  color = SUPER_APP_THEME.COLOR.ORANGE,
  style,
}: LoadingIndicatorProps) {
  if (!isLoading) return null;
  return (
    <View style={[isFlex ? styles.page : styles.line, style]}>
      <ActivityIndicator size={size} color={color} accessibilityLabel="Loading" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: SUPER_APP_THEME.COLOR.WHITE },
  line: { alignItems: 'center', padding: 12, zIndex: 1 },
});
