import type * as Files from 'expo-file-system';

/** The album that saved pictures are found in. */
const ALBUM = 'zarvik';

/** Empties the caches directory. A file that is in use stays. */
export async function clearCaches(): Promise<void> {
  const { Paths } = await import('expo-file-system');
  for (const entry of Paths.cache.list()) remove(entry);
}

function remove(entry: Files.File | Files.Directory) {
  try {
    entry.delete();
  } catch {
    // In use.
  }
}

/** Puts a picture into the phone's gallery under this file name. Needs the media permission. */
export async function savePicture(uri: string, name: string): Promise<void> {
  const { File, Paths } = await import('expo-file-system');
  const { Album, Asset, getPermissionsAsync } = await import('expo-media-library');
  const named = new File(Paths.cache, name);
  if (named.exists) named.delete();
  await new File(uri).copy(named);
  // Somebody who shares only some pictures shares no albums.
  if ((await getPermissionsAsync(false, ['photo'])).accessPrivileges === 'limited') {
    await Asset.create(named.uri);
    return;
  }
  const album = await Album.get(ALBUM);
  if (album) await Asset.create(named.uri, album);
  else await Album.create(ALBUM, [named.uri]);
}
