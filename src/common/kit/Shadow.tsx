import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';

/** Gives its children a shadow, so that they stand out from the page. */
export function Shadow({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  return <View style={[SUPER_APP_THEME.SHADOW, style]}>{children}</View>;
}
