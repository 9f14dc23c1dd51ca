/** Ignores case, as services store codes in capitals. A missing code is the same as an empty one. */
export function isSameCode(code: string | null | undefined, otherCode: string | null | undefined): boolean {
  return (code ?? '').toUpperCase() === (otherCode ?? '').toUpperCase();
}
