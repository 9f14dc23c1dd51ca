import { Linking } from 'react-native';
import { dynamicLinkOf } from './dynamicLink';
import type { DynamicLink } from './types';

export type { DynamicLink } from './types';

/** The link that opened the app, or null. */
export function getInitialUrl(): Promise<string | null> {
  return Linking.getInitialURL();
}

/** Every ordinary link that arrives while the app runs. */
export function onUrl(handler: (link: { url: string }) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (!dynamicLinkOf(url)) handler({ url });
  });
  return () => subscription.remove();
}

export async function getInitialDynamicLink(): Promise<DynamicLink | null> {
  return dynamicLinkOf(await Linking.getInitialURL());
}

export function onDynamicLink(handler: (link: DynamicLink) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    const link = dynamicLinkOf(url);
    if (link) handler(link);
  });
  return () => subscription.remove();
}

/** Opens a web page, a call, a message or a store page outside the app; false when the phone can't. */
export async function openUrl(url: string): Promise<boolean> {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}
