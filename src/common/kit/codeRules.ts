import { addedText } from '@/utils/inputFilters';

interface CodeRules {
  length: number;
  digitsOnly: boolean;
}

/**
 * The code after a change in its field. A whole code that is pasted beside the old one replaces it. Undefined when the
 * code would become too long, so that the field stays as it is.
 */
export function codeAfter(text: string, before: string, { length, digitsOnly }: CodeRules): string | undefined {
  const codeIn = (typed: string) => typed.replace(digitsOnly ? /\D/g : /\s/g, '');
  const code = codeIn(text);
  if (code.length <= length) return code;
  const added = codeIn(addedText(text, before));
  return added.length === length ? added : undefined;
}
