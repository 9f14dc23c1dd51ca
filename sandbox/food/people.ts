import type { PersonSeed } from '../world/people.ts';

/** The mobile numbers of test users, named after what is special about them. */
export const WITHOUT_FOOD_ACCOUNT = '9170000060';
export const WITHOUT_FOOD_USER_ID = '9170000061';

export const PEOPLE: PersonSeed[] = [
  { mobile: WITHOUT_FOOD_ACCOUNT, name: ['Nina', 'Abad'] },
  { mobile: WITHOUT_FOOD_USER_ID, name: ['Oscar', 'Lim'], wallet: {} },
  {
    mobile: '9170000062',
    name: ['Perla', 'Ocampo'],
    wallet: {},
    places: [['home', '12 Aguinaldo Highway', 14.1158, 120.9631]],
  },
  {
    mobile: '9170000063',
    name: ['Rowena', 'Tan'],
    wallet: {},
    consumer: { franchisee: { code: 'RTAN63', firstName: 'Rowena', lastName: 'Tan', accountType: 'Reseller' } },
  },
  { mobile: '9170000064', name: ['Samuel', 'Uy'], wallet: { kycStatus: 2 } },
  { mobile: '9170000065', name: ['Tess', 'Valdez'], wallet: {} },
  { mobile: '9170000066', name: ['Ulysses', 'Yap'], wallet: { balance: 250_50 } },
  { mobile: '9170000067', name: ['Vina', 'Zamora'], wallet: {} },
];
