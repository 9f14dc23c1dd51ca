/** Paragraphs, items that carry their own letters, or bullets. */
export type LegalBlock = string[] | { lettered: string[] } | { bullets: string[] };

export type LegalText = Record<string, LegalBlock[]>;

/** "a) ...", "b) ...", or with another mark after the letter. */
export const lettered = (mark: string, items: string[]): LegalBlock => ({
  lettered: items.map((item, index) => `${String.fromCharCode(97 + index)}${mark} ${item}`),
});
