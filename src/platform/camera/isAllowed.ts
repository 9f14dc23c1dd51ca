import { requestPermission } from '../permissions';

export async function isAllowed(): Promise<boolean> {
  return (await requestPermission('camera')) === 'granted';
}
