import type { PersonSeed } from '../world/people.ts';

/** The mobile numbers of test users, named after what is special about them. */
export const POLITICALLY_EXPOSED = '9170000090';
export const HAS_BLOCKED_RECORD = '9170000091';
export const APPROVED_AT_ONCE = '9170000092';
export const HAS_AN_ACCOUNT = '9170000093';
export const HAS_LINKED_BANK = '9170000095';
export const REQUEST_SENT_BACK = '9170000096';

export const PEOPLE: PersonSeed[] = [
  { mobile: POLITICALLY_EXPOSED, name: ['Amado', 'Legaspi'], middleName: 'Roxas' },
  { mobile: HAS_BLOCKED_RECORD, name: ['Belen', 'Tolentino'] },
  { mobile: APPROVED_AT_ONCE, name: ['Crisanto', 'Abad'] },
  { mobile: HAS_AN_ACCOUNT, name: ['Dolores', 'Pineda'] },
  { mobile: '9170000094', name: ['Efren', 'Magsino'], wallet: { level: 1 } },
  { mobile: HAS_LINKED_BANK, name: ['Florinda', 'Sison'], wallet: { level: 1 } },
  { mobile: REQUEST_SENT_BACK, name: ['Gaspar', 'Uy'], wallet: { level: 2 } },
];
