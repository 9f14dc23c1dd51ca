import { describe, expect, test } from 'vitest';
import type { SavedAddress } from '@/graphql/address/savedAddresses';
import { addressInput, EMPTY_FIELDS, firstFreeKind, offeredKinds, withoutSymbols } from './addressRules';
import { localityLine } from './localityLine';

const record = (kind: 'home' | 'office' | string) =>
  ({
    isHome: kind === 'home',
    isOffice: kind === 'office',
    label: /home|office/.test(kind) ? '' : kind,
  }) as SavedAddress;

const FREE = { home: false, office: false };
const HOME = { home: true, office: false };
const BOTH = { home: true, office: true };

describe('the kinds of an address', () => {
  test.each([
    ['the first address', FREE, 'Home', ['Home', 'Office', 'Custom']],
    ['an address beside a home', HOME, 'Office', ['Office', 'Custom']],
    ['an address beside a home and an office', BOTH, 'Custom', []],
  ] as const)('of %s', (_, taken, chosen, offered) => {
    expect(firstFreeKind(taken)).toBe(chosen);
    expect(offeredKinds(chosen, taken)).toEqual(offered);
  });

  test.each([
    ['a home keeps its kind', 'Home', BOTH, record('home'), ['Home', 'Custom']],
    ['a home can get its kind back after another was selected', 'Custom', BOTH, record('home'), ['Home', 'Custom']],
    ['a named address can become the missing office', 'Custom', HOME, record('Gym'), ['Office', 'Custom']],
    ['a named address beside a home and an office has no choice', 'Custom', BOTH, record('Gym'), []],
  ] as const)('while an address is edited: %s', (_, kind, taken, address, offered) => {
    expect(offeredKinds(kind, taken, address)).toEqual(offered);
  });
});

test.each([
  ['Mama 😀 house', 'Mama house'],
  ['A+B <₱5> ~`°\t', 'A B 5 '],
  ['Ñandú №5, #2-B $^\n(é)', 'Ñandú 5, #2-B $^\n(é)'],
  ['𠮷 𝟗 🏠', '𠮷 𝟗 '],
])('saves %j as %j', (typed, saved) => {
  expect(withoutSymbols(typed)).toBe(saved);
});

test('saves a home without the name that the user has typed before', () => {
  const fields = { ...EMPTY_FIELDS, kind: 'Home' as const, label: 'Gym', contactName: '😀' };
  expect(addressInput(fields, 'hash')).toMatchObject({ isHome: true, label: '', contactDetails: { fullname: '' } });
});

test.each([
  [{ city: 'Makati', province: 'Metro Manila', region: 'NCR' }, 'Makati, Metro Manila, NCR'],
  [{ city: 'Makati', province: 'Metro Manila', region: null }, 'Makati, Metro Manila,'],
  [{ city: null, province: null, region: 'NCR' }, 'NCR'],
])('names the locality %j', (breakdown, line) => {
  expect(localityLine(breakdown)).toBe(line);
});
