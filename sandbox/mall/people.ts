import type { PersonSeed } from '../world/people.ts';

/** The mobile numbers of test users, named after what is special about them. */
export const NEW_CUSTOMER = '9170000070';
export const RESELLER = '9170000071';
export const NEVER_FOUND = '9170000072';
export const OTHER_EMAIL = '9170000073';
export const NO_ADDRESS = '9170000074';
export const NO_PIN_ATTEMPTS_LEFT = '9170000075';
export const LOW_BALANCE = '9170000076';
const REFERRED = '9170000077';

const wallet = { balance: 5_000_00 };

/** All but `NEW_CUSTOMER` and `NEVER_FOUND` are customers from the start. */
export const PEOPLE: PersonSeed[] = [
  { mobile: NEW_CUSTOMER, name: ['Wena', 'Aquino'], wallet },
  {
    mobile: RESELLER,
    name: ['Xavier', 'Bautista'],
    wallet,
    consumer: { franchisee: { code: 'XBAU71', firstName: 'Xavier', lastName: 'Bautista', accountType: 'Reseller' } },
  },
  { mobile: NEVER_FOUND, name: ['Yolanda', 'Castro'], wallet },
  { mobile: OTHER_EMAIL, name: ['Zeny', 'Domingo'], wallet, emailAddress: 'Zeny.Domingo@Example.com' },
  { mobile: NO_ADDRESS, name: ['Arnel', 'Espino'], wallet },
  { mobile: NO_PIN_ATTEMPTS_LEFT, name: ['Belen', 'Fajardo'], wallet },
  { mobile: LOW_BALANCE, name: ['Caloy', 'Galang'], wallet: { balance: 150_00 } },
  { mobile: REFERRED, name: ['Dina', 'Hilario'], wallet, consumer: { referralCode: 'KAZARVIK' } },
];
