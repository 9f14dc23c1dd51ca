import type { StyleProp, ViewStyle } from 'react-native';
import { StatusView } from '../kit/StatusView';
import { SettingsButton } from '../permissions/SettingsButton';

/** In the place of contacts that somebody hasn't allowed. */
export function ContactsRefused({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <StatusView message="Please allow zarvik to access your contacts in your phone's settings." style={style}>
      <SettingsButton />
    </StatusView>
  );
}
