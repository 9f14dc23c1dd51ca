import type { RefObject } from 'react';
import { Alert, type View } from 'react-native';
import { captureView, type PictureOptions } from '@/platform/capture';
import { savePicture } from '@/platform/files';
import { checkPermission, requestPermission } from '@/platform/permissions';

const REFUSALS: Record<string, string> = {
  blocked:
    "Read storage access have been blocked. Please allow zarvik to access your storage in your phone's settings.",
  unavailable: 'Access to storage is unavailable.',
  denied: "Sorry, we can't access your storage without sufficient permission.",
};

/** Asks where asking helps, and tells what stands in the way. */
export async function askForStorage(): Promise<boolean> {
  const known = await checkPermission('media');
  const status = known === 'denied' ? await requestPermission('media') : known;
  const refusal = REFUSALS[status];
  if (refusal) Alert.alert('', refusal);
  return !refusal;
}

/** The reference comes from a server: only what is safe in a file's name stays. */
const inFileName = (text: string) => text.replace(/[^\w.-]/g, '');

interface Receipt {
  /** The part of the screen that makes the picture. */
  view: RefObject<View | null>;
  refNo?: string;
  format?: PictureOptions['format'];
}

/** Puts a picture of the receipt into the phone's gallery and gives its name. */
export async function saveReceipt({ view, refNo = '', format = 'jpg' }: Receipt): Promise<string> {
  const name = `${Date.now()}_${inFileName(refNo)}.${format}`;
  await savePicture(await captureView(view, { format }), name);
  return name;
}
