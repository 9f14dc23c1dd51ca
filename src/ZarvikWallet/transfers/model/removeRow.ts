import type { PagesHandle } from '@/common/lists/SearchablePages';

/** Removes a row once the service has. After an error it reads the list again: perhaps only the answer was lost. */
export async function removeRow(id: string, pages: PagesHandle, removal: Promise<unknown>) {
  try {
    await removal;
    pages.remove(id);
  } catch (error) {
    pages.refresh();
    throw error;
  }
}
