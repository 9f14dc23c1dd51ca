/** The addresses in a setting that holds a JSON list. Any other text gives an empty list. */
export function pictureList(setting?: string): string[] {
  try {
    const list: unknown = JSON.parse(setting ?? '[]');
    return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
  } catch {
    return [];
  }
}
