import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { Text } from '@/common/kit/Text';

/** The options of routes that use the stack's own header. */
export const headerOptions: NativeStackNavigationOptions = { headerTitleAlign: 'center', headerShadowVisible: true };

/** The text of an alert with a `customMessage`. */
export function ModalCustomDescription({ children }: { children: ReactNode }) {
  return <Text style={{ fontSize: 14, lineHeight: 20, textAlign: 'center', marginTop: 8 }}>{children}</Text>;
}
