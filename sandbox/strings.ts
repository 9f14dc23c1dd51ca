/** Whether the text contains the search term. Ignores case, and spaces around the term. */
export function contains(text: string, searchTerm?: string | null): boolean {
  return text.toLowerCase().includes((searchTerm ?? '').trim().toLowerCase());
}

/** Converts "Cable TV" to "cable-tv", for ids and the names of pictures. */
export const slug = (name: string) => name.toLowerCase().replace(/\W+/g, '-');
