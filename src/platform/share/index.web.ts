import { copyText } from '../clipboard';
import { savePicture } from '../files';
import { showToast } from '../toast';

export async function shareFile(uri: string, title: string): Promise<void> {
  const blob = await (await fetch(uri)).blob();
  const name = `${title}.${blob.type.split('/')[1] ?? 'png'}`;
  const files = [new File([blob], name, { type: blob.type })];
  if (navigator.canShare?.({ files })) await share({ files, title });
  else await savePicture(uri, name);
}

export async function shareText(text: string): Promise<void> {
  if (typeof navigator.share === 'function') return share({ text });
  await copyText(text);
  showToast('Copied to clipboard');
}

export function shareLink(url: string, message: string): Promise<void> {
  return typeof navigator.share === 'function' ? share({ text: message, url }) : shareText(url);
}

/** Closing the browser's sheet without choosing an app is no failure. */
async function share(data: ShareData) {
  try {
    await navigator.share(data);
  } catch (error) {
    if ((error as Error).name !== 'AbortError') throw error;
  }
}
