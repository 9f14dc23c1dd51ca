/** The pictures' URLs from a setting, which should be a JSON list. An invalid setting gives an empty list. */
export function pictureList(setting?: string): string[] {
  try {
    const list: unknown = JSON.parse(setting ?? '[]');
    return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
  } catch {
    return [];
  }
}
