/** The addresses in a setting that holds a JSON list; any other text names none. */
export function pictureList(setting?: string): string[] {
  try {
    const list: unknown = JSON.parse(setting ?? '[]');
    return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
  } catch {
    return [];
  }
}
