import type { PersonSeed } from '../world/people.ts';

export const EXPOSED = '9170000090';
export const BLOCKED_BEFORE = '9170000091';
export const OPENED_AT_ONCE = '9170000092';
export const HAS_AN_ACCOUNT = '9170000093';
export const LINKED = '9170000095';
export const SENT_BACK = '9170000096';

export const PEOPLE: PersonSeed[] = [
  { mobile: EXPOSED, name: ['Amado', 'Legaspi'], middleName: 'Roxas' },
  { mobile: BLOCKED_BEFORE, name: ['Belen', 'Tolentino'] },
  { mobile: OPENED_AT_ONCE, name: ['Crisanto', 'Abad'] },
  { mobile: HAS_AN_ACCOUNT, name: ['Dolores', 'Pineda'] },
  { mobile: '9170000094', name: ['Efren', 'Magsino'], wallet: { level: 1 } },
  { mobile: LINKED, name: ['Florinda', 'Sison'], wallet: { level: 1 } },
  { mobile: SENT_BACK, name: ['Gaspar', 'Uy'], wallet: { level: 2 } },
];
