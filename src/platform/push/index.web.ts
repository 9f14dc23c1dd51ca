import { onDevice, openedWith, sent } from '../browserDevice';
import { deliverPush } from './openedPush';

export { onPushOpened } from './openedPush';
export type { PushData } from './types';

onDevice('push', deliverPush);
if (openedWith.push) deliverPush(openedWith.push);

export function startPush(appId: string | null | undefined): void {
  sent.pushAppId = appId ?? undefined;
}

export async function requestPushPermission(): Promise<boolean> {
  return true;
}

export function setPushTag(key: string, value: string): void {
  sent.pushTags[key] = value;
}

export function removePushTag(key: string): void {
  delete sent.pushTags[key];
}
