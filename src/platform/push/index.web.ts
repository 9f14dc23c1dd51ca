import { launchData, onDevice, outgoing } from '../browserDevice';
import { deliverPush } from './openedPush';

export { onPushOpened } from './openedPush';
export type { PushData } from './types';

onDevice('push', deliverPush);
if (launchData.push) deliverPush(launchData.push);

export function startPush(appId: string | null | undefined): void {
  outgoing.pushAppId = appId ?? undefined;
}

export async function requestPushPermission(): Promise<boolean> {
  return true;
}

export function setPushTag(key: string, value: string): void {
  outgoing.pushTags[key] = value;
}

export function removePushTag(key: string): void {
  delete outgoing.pushTags[key];
}
