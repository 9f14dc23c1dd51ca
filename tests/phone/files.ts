import { type PickedFile, pickDocument, pickPicture } from '@/platform/pickers/index.web';
import { cropPicture, measurePicture } from '@/platform/pictures/index.web';
import type { CropOptions } from '@/platform/pictures/types';
import { hardships } from './hardships';

const CACHE = 'file:///cache/';

/** The page's own address of each file in the phone's caches directory. */
const cached = new Map<string, string>();
let written = 0;

export function keepFile(address: string): string {
  if (hardships.isFull) throw new Error('No space left on device');
  written += 1;
  cached.set(`${CACHE}${written}`, address);
  return `${CACHE}${written}`;
}

export function addressOf(uri: string): string {
  const address = uri.startsWith('file:') ? cached.get(uri) : uri;
  if (!address) throw new Error(`There is no file ${uri}`);
  return address;
}

class FileSystemPath {
  constructor(readonly uri: string) {}
  validatePath() {}
  async copy(to: FileSystemPath) {
    cached.set(to.uri, addressOf(this.uri));
  }
  async bytes() {
    return new Uint8Array(await (await fetch(addressOf(this.uri))).arrayBuffer());
  }
  delete() {
    cached.delete(this.uri);
  }
  listAsRecords() {
    return [...cached.keys()].map((uri) => ({ uri, isDirectory: false }));
  }
}

function manipulate(uri: string) {
  const options: CropOptions = {};
  const release = () => {};
  return {
    release,
    crop: ({ originX: x, originY: y, width, height }: Record<'originX' | 'originY' | 'width' | 'height', number>) =>
      Object.assign(options, { box: { x, y, width, height } }),
    resize: ({ width }: { width: number }) => Object.assign(options, { width }),
    flip: () => Object.assign(options, { mirrored: true }),
    async renderAsync() {
      const picture = await (Object.keys(options).length > 0 ? cropPicture : measurePicture)(addressOf(uri), options);
      return { ...picture, release, saveAsync: async () => ({ ...picture, uri: keepFile(picture.uri) }) };
    },
  };
}

function picked(file?: PickedFile) {
  if (!file) return { canceled: true, assets: null };
  const { name, size, type: mimeType } = file;
  return {
    canceled: false,
    assets: [{ uri: keepFile(file.uri), name, fileName: name, size, fileSize: size, mimeType }],
  };
}

/** Files are real here, so that what a walk picks or photographs reaches the sandbox. */
export const FILE_MODULES = {
  FileSystem: { FileSystemFile: FileSystemPath, FileSystemDirectory: FileSystemPath, cacheDirectory: CACHE },
  ExpoImageManipulator: { manipulate },
  ExponentImagePicker: { launchImageLibraryAsync: () => pickPicture().then(picked) },
  ExpoDocumentPicker: { getDocumentAsync: () => pickDocument().then(picked) },
};
