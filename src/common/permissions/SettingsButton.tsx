import { Linking } from 'react-native';
import { Button } from '../kit/Button';

/** Leads to where the phone keeps what somebody has refused to the app. */
export function SettingsButton() {
  return <Button kind="text" label="GO TO SETTINGS" onPress={() => Linking.openSettings()} />;
}
