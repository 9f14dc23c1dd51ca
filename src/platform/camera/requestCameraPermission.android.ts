import { PermissionsAndroid } from 'react-native';

/** If the user has refused before, Android first shows this explanation. */
export async function requestCameraPermission(): Promise<boolean> {
  const result = await PermissionsAndroid.request('android.permission.CAMERA', {
    title: 'Permission to use camera',
    message: 'We need your permission to use your camera',
    buttonPositive: 'Ok',
    buttonNegative: 'Cancel',
  });
  return result === 'granted';
}
