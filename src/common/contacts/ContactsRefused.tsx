import type { StyleProp, ViewStyle } from 'react-native';
import { StatusView } from '../kit/StatusView';
import { SettingsButton } from '../permissions/SettingsButton';

/** Shown in place of the contacts if the user hasn't allowed access to them. */
export function ContactsRefused({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <StatusView message="Please allow zarvik to access your contacts in your phone's settings." style={style}>
      <SettingsButton />
    </StatusView>
  );
}
