import type { PagesHandle } from '@/common/lists/SearchablePages';

/** Takes a row out once its service has let go of it. After an error only the answer may have been lost. */
export async function removeRow(id: string, pages: PagesHandle, removal: Promise<unknown>) {
  try {
    await removal;
    pages.remove(id);
  } catch (fault) {
    pages.refresh();
    throw fault;
  }
}
