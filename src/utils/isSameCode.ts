/** Ignores case, as services store codes in capitals. A missing code equals an empty one. */
export function isSameCode(one: string | null | undefined, other: string | null | undefined): boolean {
  return (one ?? '').toUpperCase() === (other ?? '').toUpperCase();
}
