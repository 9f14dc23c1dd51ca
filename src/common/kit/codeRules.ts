interface CodeRules {
  length: number;
  digitsOnly: boolean;
}

/** The code after a change in its field. Undefined when it would become too long, so that the field stays as it is. */
export function codeAfter(text: string, { length, digitsOnly }: CodeRules): string | undefined {
  const code = text.replace(digitsOnly ? /\D/g : /\s/g, '');
  return code.length > length ? undefined : code;
}
