interface Block {
  content?: string;
  listContent?: { content: string }[];
}

export interface LegalSection extends Block {
  title: string;
  /** Replaces the section's own text and bullets. */
  multiContent?: Block[];
  /** The last text of the section, after the bullets. */
  extentedContent?: string;
}

export const bullets = (...texts: string[]) => texts.map((content) => ({ content }));

export const paragraphs = (...texts: string[]) => texts.join('\n\n');
