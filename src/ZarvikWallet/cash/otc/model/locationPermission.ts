import { Linking } from 'react-native';
import { currentLocation } from '@/common/location';
import { Alert } from '@/platform/alert';

/**
 * Returns the phone's location, or undefined if it can't be found. If the user has denied access, returns false and
 * shows how to allow it.
 */
export async function locationPermission() {
  const location = await currentLocation();
  if (location === false) {
    Alert.alert('', 'Location access needed. Go to settings, tap Location, and tap While Using the App.', [
      { text: 'DISMISS', style: 'cancel' },
      { text: 'GO TO SETTINGS', onPress: () => Linking.openSettings() },
    ]);
  }
  return location;
}
