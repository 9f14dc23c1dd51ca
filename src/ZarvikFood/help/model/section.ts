interface Block {
  content?: string;
  listContent?: { content: string }[];
}

export interface LegalSection extends Block {
  title: string;
  /** In place of the section's own text and bullets. */
  multiContent?: Block[];
  /** Closes the section, after the bullets. */
  extentedContent?: string;
}

export const bullets = (...texts: string[]) => texts.map((content) => ({ content }));

export const paragraphs = (...texts: string[]) => texts.join('\n\n');
