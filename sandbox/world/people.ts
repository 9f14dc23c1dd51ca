import { randomUUID } from 'node:crypto';
import { ServiceError } from '../service.ts';
import type { World } from './index.ts';

/** Everyone's password until they change it, and the code of every text message. */
export const PASSWORD = 'Zarvik#2026';
export const SMS_CODE = '123456';

export const STATUS = { active: 1, blocked: 3 } as const;

/** What a service of its own, the wallet, starts out with for this person. */
export interface WalletSeed {
  /** The state of the registration: 0 rejected, 1 verified, 2 pending, null without any. */
  kycStatus: 0 | 1 | 2 | null;
  /** 1 active, 2 blocked, 3 on hold, 0 deleted. */
  accountStatus: 0 | 1 | 2 | 3;
  /** In centavos. */
  balance: number;
  /** 1 basic, 2 fully verified, 3 enterprise. */
  level: 1 | 2 | 3;
  hasMpin: boolean;
  hasTpin: boolean;
  /** The saved answers to the security questions; a date reads "1990-05-17". */
  recovery: { question: string; answer: string; isDatepicker: boolean }[];
}

export interface Address {
  line1: string;
  line2: string;
  barangay: string;
  city: string;
  province: string;
  country: string;
  postal: string;
}

export interface Driver {
  id: string;
  licenseNumber: string;
  isOnline: boolean;
  /** What passengers type to say who invited them. */
  referralCode: string;
  creditWalletId: string;
}

/** One person with everything that is theirs alone: the user, their details, the consumer and the rider. */
export interface Person {
  /** The user id, which every service knows them by. */
  id: string;
  personId: string;
  /** "+63" and ten digits; also the name they sign in with. */
  mobile: string;
  /** Null until one is set. */
  password: string | null;
  /** 1 active, 3 blocked. */
  status: number;
  /** Null as long as the profile is not filled in. */
  firstName: string | null;
  middleName: string | null;
  lastName: string | null;
  emailAddress: string | null;
  birthdate: string | null;
  gender: string | null;
  /** An address of a picture; one that starts with "/" is the sandbox's own. */
  avatar: string | null;
  address: Address | null;
  consumer: {
    id: string;
    rating: number;
    /** The code with which they were invited. */
    referralCode: string | null;
    referralName: string | null;
    goReferralDriverUserId: string | null;
    goReferralDriverCode: string | null;
    franchisee: { code: string; firstName: string; lastName: string; accountType: string } | null;
  };
  /** Only riders have one. */
  driver: Driver | null;
  /** Null without a wallet account. */
  walletAccountId: string | null;
  wallet: WalletSeed;
}

const NO_WALLET: WalletSeed = {
  kycStatus: null,
  accountStatus: 1,
  balance: 0,
  level: 1,
  hasMpin: false,
  hasTpin: false,
  recovery: [],
};
const WALLET: WalletSeed = {
  ...NO_WALLET,
  kycStatus: 1,
  balance: 1_500_00,
  level: 2,
  hasMpin: true,
  hasTpin: true,
};
const RECOVERY = [
  { question: "What is your mother's maiden name?", answer: 'Reyes', isDatepicker: false },
  { question: 'What was the name of your first pet?', answer: 'Bantay', isDatepicker: false },
  { question: 'When did you graduate from high school?', answer: '2008-03-28', isDatepicker: true },
];

type Seed = [digits: string, firstName: string | null, lastName: string | null, changes?: Partial<Person>];

const SEEDS: Seed[] = [
  [
    '9171234567',
    'Maria',
    'Santos',
    {
      middleName: 'Reyes',
      birthdate: '1992-08-14',
      gender: 'Female',
      avatar: '/pictures/avatar-maria-santos.png',
      address: {
        line1: 'Unit 1204, Legazpi Residences',
        line2: 'Salcedo Street',
        barangay: 'San Lorenzo',
        city: 'Makati',
        province: 'Metro Manila',
        country: 'Philippines',
        postal: '1229',
      },
      wallet: { ...WALLET, balance: 5_000_00, recovery: RECOVERY },
    },
  ],
  ['9170000001', null, null],
  ['9170000002', 'Paolo', 'Garcia'],
  ['9170000003', 'Ramon', 'Bautista', { status: STATUS.blocked }],
  ['9170000004', 'Liza', 'Mendoza', { password: null }],
  ['9170000005', 'Jose', 'Ramos'],
  ['9170000006', 'Ana', 'Villanueva', { wallet: { ...WALLET, hasTpin: false } }],
  [
    '9170000007',
    'Rico',
    'Dela Cruz',
    {
      driver: {
        id: '5007',
        licenseNumber: 'N01-15-123456',
        isOnline: false,
        referralCode: 'RICO07',
        creditWalletId: '6007',
      },
      wallet: WALLET,
    },
  ],
  ['9170000011', 'Carla', 'Aquino', { wallet: { ...NO_WALLET, kycStatus: 2 } }],
  ['9170000012', 'Dennis', 'Flores', { wallet: { ...NO_WALLET, kycStatus: 0 } }],
  ['9170000013', 'Elena', 'Castro', { wallet: { ...WALLET, accountStatus: 2, recovery: RECOVERY } }],
  ['9170000014', 'Felix', 'Navarro', { wallet: { ...WALLET, accountStatus: 3, recovery: RECOVERY } }],
  ['9170000015', 'Grace', 'Salazar', { wallet: { ...WALLET, accountStatus: 0, balance: 0 } }],
  ['9170000016', 'Hector', 'Manalo', { wallet: { ...WALLET, hasMpin: false, hasTpin: false } }],
];

export function createPeople(): Person[] {
  const people: Person[] = [];
  for (const [digits, firstName, lastName, changes] of SEEDS) {
    const emailAddress =
      firstName && lastName && `${firstName}.${lastName}@example.com`.toLowerCase().replace(/ /g, '');
    people.push({
      ...newPerson(people, `+63${digits}`),
      firstName,
      lastName,
      emailAddress,
      password: PASSWORD,
      ...structuredClone(changes),
    });
  }
  for (const person of people) if (person.wallet.kycStatus === 1) person.walletAccountId = `7${person.id}`;
  return people;
}

/** Somebody who has just proved that the number is theirs. */
export function register(world: World, mobile: string): Person {
  const person = newPerson(world.people, mobile);
  world.people.push(person);
  return person;
}

function newPerson(others: Person[], mobile: string): Person {
  const number = others.length + 1;
  return {
    id: String(1000 + number),
    personId: String(2000 + number),
    mobile,
    password: null,
    status: STATUS.active,
    firstName: null,
    middleName: null,
    lastName: null,
    emailAddress: null,
    birthdate: null,
    gender: null,
    avatar: null,
    address: null,
    consumer: {
      id: String(3000 + number),
      rating: 5,
      referralCode: null,
      referralName: null,
      goReferralDriverUserId: null,
      goReferralDriverCode: null,
      franchisee: null,
    },
    driver: null,
    walletAccountId: null,
    wallet: structuredClone(NO_WALLET),
  };
}

/** Whoever signs in to the riders' app is a rider from then on. */
export function becomeRider(person: Person) {
  const number = person.id.slice(1);
  person.driver ??= {
    id: `5${number}`,
    licenseNumber: `N02-${number}-000000`,
    isOnline: false,
    referralCode: `RIDER${number}`,
    creditWalletId: `6${number}`,
  };
}

export function checkNewPassword(password: string) {
  if (password.length < 8) throw new ServiceError('Password must have minimum length of 8 characters.');
}

export function personByMobile(world: World, mobile: string): Person | undefined {
  return world.people.find((person) => person.mobile === mobile);
}

export function fullName({ firstName, lastName }: Person): string {
  return [firstName, lastName].filter(Boolean).join(' ');
}

/** Opens a session and gives its bearer token. */
export function signIn(world: World, person: Person): string {
  const token = randomUUID();
  world.sessions.set(token, person);
  return token;
}

/** Ends the session; the wallet tokens that were issued under it end too. */
export function signOut(world: World, token: string) {
  world.sessions.delete(token);
}

/** The bearer for the wallet's enterprise endpoint. It lives as long as the session that asked for it. */
export function issueEnterpriseToken(world: World, sessionToken: string): string {
  const token = randomUUID();
  world.enterpriseTokens.set(token, sessionToken);
  return token;
}

/** Who an enterprise token belongs to: an endpoint's `personOf`. */
export function personOfEnterpriseToken(token: string, world: World): Person | undefined {
  return world.sessions.get(world.enterpriseTokens.get(token) ?? '');
}
