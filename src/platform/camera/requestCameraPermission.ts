import { requestPermission } from '../permissions';

export async function requestCameraPermission(): Promise<boolean> {
  return (await requestPermission('camera')) === 'granted';
}
