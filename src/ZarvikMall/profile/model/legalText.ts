/** An array of paragraphs, a list with letters, or a list with bullets. The `lettered` texts include their letter. */
export type LegalBlock = string[] | { lettered: string[] } | { bullets: string[] };

/** The blocks of a legal document, by heading. */
export type LegalText = Record<string, LegalBlock[]>;

/** Puts a letter before each item: "a) ...", "b) ...". `suffix` follows the letter, such as ")" or ".)". */
export const lettered = (suffix: string, items: string[]): LegalBlock => ({
  lettered: items.map((item, index) => `${String.fromCharCode(97 + index)}${suffix} ${item}`),
});
