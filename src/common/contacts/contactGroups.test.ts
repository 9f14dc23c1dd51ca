import { expect, test } from 'vitest';
import { groupByName, searchContacts } from './contactGroups';

const groups = groupByName(
  [' Santos', '7-Eleven', 'Ana Reyes', 'Bea Cruz', 'andoy Lim', 'Ángel Reyes', 'Ñino Go', '😀'].map((name) => ({
    name,
    number: '',
  })),
);
const namesByLetter = (contactGroups: typeof groups) =>
  contactGroups.map(({ letter, contacts }) => [letter, ...contacts.map(({ name }) => name)]);

test('groups contacts by their first letter, whatever its case and accents', () => {
  expect(namesByLetter(groups)).toEqual([
    ['A', 'Ana Reyes', 'andoy Lim', 'Ángel Reyes'],
    ['B', 'Bea Cruz'],
    ['N', 'Ñino Go'],
    ['S', ' Santos'],
    ['#', '7-Eleven', '😀'],
  ]);
});

test('finds a text anywhere in a name and in any case, and returns nothing if no name matches', () => {
  expect(namesByLetter(searchContacts(groups, 'REY'))).toEqual([['A', 'Ana Reyes', 'Ángel Reyes']]);
  expect(searchContacts(groups, 'reyes santos')).toEqual([]);
});
