export interface NamedPerson {
  firstName?: string | null;
  lastName?: string | null;
}

export function fullName(person: NamedPerson | null | undefined): string {
  return [person?.firstName, person?.lastName].filter(Boolean).join(' ');
}
