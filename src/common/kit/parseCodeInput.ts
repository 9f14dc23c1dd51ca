interface CodeRules {
  length: number;
  digitsOnly: boolean;
}

/**
 * Returns the code after the text of its field has changed. A pasted code, or a pasted message that contains one,
 * replaces the previous code. Returns undefined if the code would be too long: the field then keeps the previous one.
 */
export function parseCodeInput(text: string, previous: string, { length, digitsOnly }: CodeRules): string | undefined {
  const removeSeparators = (typed: string) => typed.replace(digitsOnly ? /\D/g : /\s/g, '');
  const code = removeSeparators(text);
  if (code.length <= length) return code;
  // A pasted text follows the previous code, unless all of that was selected.
  const pasted = text.startsWith(previous) ? text.slice(previous.length) : text;
  const possibleCodes = new Set(pasted.split(/\D+/).filter((digits) => digits.length === length));
  const [pastedCode] = possibleCodes.size === 1 ? possibleCodes : [removeSeparators(pasted)];
  return pastedCode?.length === length ? pastedCode : undefined;
}
