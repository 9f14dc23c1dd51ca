import { Alert } from 'react-native';
import { checkPermission, requestPermission } from '@/platform/permissions';

type Refusals = Record<'blocked' | 'unavailable' | 'denied', string>;

/** Asks for a permission if the phone allows asking. If it is refused, an alert shows the text for the reason. */
export async function askWithAlerts(permission: 'media' | 'contacts', refusals: Refusals): Promise<boolean> {
  const known = await checkPermission(permission);
  const status = known === 'denied' ? await requestPermission(permission) : known;
  const refusal = refusals[status as keyof Refusals];
  if (refusal) Alert.alert('', refusal);
  return !refusal;
}
