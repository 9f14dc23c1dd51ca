import { showToast } from '../toast';
import { fitting } from './fitting';
import { DOCUMENTS_AND_PICTURES, type PickedFile, type PickWishes } from './types';

export type { PickedFile } from './types';

/** One picture from the gallery; nothing when the person cancels, or was told of a failure. Needs no permission. */
export function pickPicture(wishes: PickWishes = {}): Promise<PickedFile | undefined> {
  return orTell(async () => {
    const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } = await import(
      'expo-image-picker'
    );
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: 'images',
      // A JPEG in place of the phone's own format, which the services can't read.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    const file = assets?.[0];
    if (!file) return undefined;
    const size = file.fileSize ?? (await sizeOf(file.uri));
    const type = file.mimeType ?? 'image/jpeg';
    const picked = { uri: file.uri, name: file.fileName ?? 'picture.jpg', type, size };
    return fitting(picked, wishes, sizeOf);
  });
}

/** The same for a copy of any file. Its `type` is empty when it is unknown. */
export function pickDocument(wishes: PickWishes = {}): Promise<PickedFile | undefined> {
  return orTell(async () => {
    const { getDocumentAsync } = await import('expo-document-picker');
    const { assets } = await getDocumentAsync({ type: DOCUMENTS_AND_PICTURES, copyToCacheDirectory: true });
    const file = assets?.[0];
    if (!file) return undefined;
    return fitting({ uri: file.uri, name: file.name, type: file.mimeType ?? '', size: file.size }, wishes, sizeOf);
  });
}

/** For pictures from galleries that don't tell the size. */
async function sizeOf(uri: string): Promise<number> {
  const { File } = await import('expo-file-system');
  return new File(uri).size;
}

function orTell(pick: () => Promise<PickedFile | undefined>) {
  return pick().catch((fault) => {
    console.warn('[Picker]', fault);
    // The second tap of a double tap fails, as the first one has opened the picker.
    if (fault.code !== 'ERR_PICKING_IN_PROGRESS') {
      showToast('Something went wrong with opening the file. Your phone may be full.', 'long');
    }
    return undefined;
  });
}
