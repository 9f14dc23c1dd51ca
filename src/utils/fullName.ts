export interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}

export function fullName(person: PersonName | null | undefined): string {
  return [person?.firstName, person?.lastName].filter(Boolean).join(' ');
}
