/** Services keep codes in capitals, however somebody has typed them. No code is the same as an empty one. */
export function sameCode(one: string | null | undefined, other: string | null | undefined): boolean {
  return (one ?? '').toUpperCase() === (other ?? '').toUpperCase();
}
