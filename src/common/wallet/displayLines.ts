/** One line of a transaction's details. */
export interface DisplayLine {
  label: string;
  value: string;
  /** Shows the label in a regular font instead of a bold one. */
  isPlain?: boolean;
}

/**
 * The lines for the labels and values that the server has sent, in its order. An entry without a label is left out if
 * it has no value either. In plain lines, 0 and false count as no value.
 */
export function displayLines(entries: Record<string, unknown> | null | undefined, isPlain = false): DisplayLine[] {
  return Object.entries(entries ?? {})
    .filter(([label, value]) => label || (isPlain ? value : textOf(value)))
    .map(([label, value]) => ({ label, value: textOf(value), isPlain }));
}

function textOf(value: unknown): string {
  if (typeof value !== 'object' || value === null) return String(value ?? '');
  const parts = Array.isArray(value)
    ? value.map(textOf)
    : Object.entries(value).map(([label, part]) => `${label}: ${textOf(part)}`);
  return parts.join(', ');
}
