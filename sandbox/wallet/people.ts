import { type PersonSeed, RECOVERY_ANSWERS } from '../world/people.ts';

export const PEOPLE: PersonSeed[] = [
  { mobile: '9170000011', name: ['Carla', 'Aquino'], wallet: { kycStatus: 2 } },
  { mobile: '9170000012', name: ['Dennis', 'Flores'], wallet: { kycStatus: 0 } },
  { mobile: '9170000013', name: ['Elena', 'Castro'], wallet: { accountStatus: 2, recoveryAnswers: RECOVERY_ANSWERS } },
  { mobile: '9170000014', name: ['Felix', 'Navarro'], wallet: { accountStatus: 3, recoveryAnswers: RECOVERY_ANSWERS } },
  { mobile: '9170000015', name: ['Grace', 'Salazar'], wallet: { accountStatus: 0, balance: 0 } },
  { mobile: '9170000016', name: ['Hector', 'Manalo'], wallet: { hasMpin: false, hasTpin: false } },
  { mobile: '9170000020', name: ['Isko', 'Dizon'], driver: {}, wallet: { isUnlinked: true, balance: 820_00 } },
  { mobile: '9170000021', name: ['Jasmin', 'Robles'], wallet: { hasNominateBank: true } },
  { mobile: '9170000022', name: ['Karlo', 'Valdez'], wallet: { level: 3, isPep: true } },
];
