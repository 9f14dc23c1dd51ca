import type { PersonSeed } from '../world/people.ts';

/** The mobile numbers of test users, named after what is special about them. */
export const OWES_CANCELLATION = '9170000050';
export const OWES_NO_SHOW = '9170000051';
export const ON_A_RIDE = '9170000052';
export const FREQUENT_PASSENGER = '9170000053';
/** The ride service refuses this passenger's PIN, although the wallet accepts it. */
export const PIN_REFUSED = '9170000054';

export const DRIVERS = {
  near: {
    mobile: '9170000055',
    rating: 4.9,
    vaccination: 'Fully vaccinated',
    vehicle: { make: 'Tala', model: 'Sinag', bodyColor: 'Silver', plateNumber: 'NDA 4821' },
  },
  far: {
    mobile: '9170000056',
    rating: 0,
    vaccination: '',
    vehicle: { make: 'Habagat', model: 'Lakbay', bodyColor: null, plateNumber: 'NCK 7305' },
  },
  cancelling: {
    mobile: '9170000057',
    rating: 4.2,
    vaccination: '',
    vehicle: { make: 'Amihan', model: 'Biyahe', bodyColor: 'Red', plateNumber: 'DAB 1962' },
  },
};

export type Driver = (typeof DRIVERS)[keyof typeof DRIVERS];

export const PEOPLE: PersonSeed[] = [
  { mobile: OWES_CANCELLATION, name: ['Bea', 'Lopez'], wallet: { balance: 1_000_00 } },
  { mobile: OWES_NO_SHOW, name: ['Noel', 'Soriano'], wallet: { balance: 20_00 } },
  { mobile: ON_A_RIDE, name: ['Trina', 'Ocampo'], wallet: {} },
  { mobile: FREQUENT_PASSENGER, name: ['Miguel', 'Padilla'], wallet: {} },
  { mobile: PIN_REFUSED, name: ['Lorna', 'Abad'], wallet: {} },
  { mobile: DRIVERS.near.mobile, name: ['Ernesto', 'Magsino'], driver: {}, avatar: '/pictures/avatar-ride-driver.png' },
  { mobile: DRIVERS.far.mobile, name: ['Danilo', 'de los Reyes'], driver: {} },
  { mobile: DRIVERS.cancelling.mobile, name: ['Arnel', 'Tolentino'], driver: {} },
];
