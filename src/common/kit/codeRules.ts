interface CodeRules {
  length: number;
  digitsOnly: boolean;
}

/** The code after its field's text changed; undefined when the change isn't taken. */
export function codeAfter(text: string, { length, digitsOnly }: CodeRules): string | undefined {
  const code = text.replace(digitsOnly ? /\D/g : /\s/g, '');
  return code.length > length ? undefined : code;
}
