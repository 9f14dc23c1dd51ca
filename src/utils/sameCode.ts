/** Services keep codes in capitals, however somebody has typed them. A missing code equals an empty one. */
export function sameCode(one: string | null | undefined, other: string | null | undefined): boolean {
  return (one ?? '').toUpperCase() === (other ?? '').toUpperCase();
}
