/** Whether a search finds a text: anywhere in it, in capitals or not. */
export function contains(text: string, search: string): boolean {
  return text.toLowerCase().includes(search.toLowerCase());
}
