/** One line of a transaction's details. Its label is bold unless it is plain. */
export interface DisplayLine {
  label: string;
  value: string;
  isPlain?: boolean;
}

/**
 * The server's labels and values, in its order. An entry without a label shows only if it has a value. In plain lines,
 * 0 and false don't count as values.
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
