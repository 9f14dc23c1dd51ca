interface TextPart {
  text: string;
  /** Where the part leads, when it is a link. */
  url?: string;
}

/**
 * An address never ends with the mark that closes the sentence around it. Curly quotes, dashes and emoji, which all have
 * a code from U+2000 on, are no part of it.
 */
const WEB_ADDRESS = /\b(?:https?:\/\/|www\.)[^\s<>"\u2000-\uffff]*[^\s<>"\u2000-\uffff'.,;:!?)\]}]/gi;

/** Cuts a text at the web addresses in it. */
export function findWebLinks(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: address, index } of text.matchAll(WEB_ADDRESS)) {
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: address, url: /^http/i.test(address) ? address : `https://${address}` });
    end = index + address.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
