import type { PagesHandle } from '@/common/lists/SearchablePages';

/** Removes a row after `removal` succeeds. If it fails, refetches the list, as perhaps only the response was lost. */
export async function removeRow(id: string, pages: PagesHandle, removal: Promise<unknown>) {
  try {
    await removal;
    pages.remove(id);
  } catch (error) {
    pages.refresh();
    throw error;
  }
}
