export interface Named {
  firstName?: string | null;
  lastName?: string | null;
}

export function fullName(person: Named | null | undefined): string {
  return [person?.firstName, person?.lastName].filter(Boolean).join(' ');
}
