interface CodeRules {
  length: number;
  digitsOnly: boolean;
}

/** The code after its field's text changed; undefined when the change isn't taken. */
export function codeAfter(text: string, { length, digitsOnly }: CodeRules): string | undefined {
  if (text.length > length) return undefined;
  return digitsOnly ? text.replace(/\D/g, '') : text;
}
