/** Does nothing: browsers manage their own cache. */
export async function clearCaches(): Promise<void> {}

/** Downloads the picture under this name. */
export async function savePicture(uri: string, name: string): Promise<void> {
  const url = URL.createObjectURL(await (await fetch(uri)).blob());
  const link = document.createElement('a');
  link.href = url;
  link.download = name;
  link.click();
  // The browser reads the file only after the click has been handled.
  setTimeout(() => URL.revokeObjectURL(url), 60_000);
}
