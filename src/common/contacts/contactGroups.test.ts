import { expect, it } from 'vitest';
import { groupByName, searchContacts } from './contactGroups';

const groups = groupByName(
  [' Santos', '7-Eleven', 'Ana Reyes', 'Bea Cruz', 'andoy Lim', 'Ángel Reyes', 'Ñino Go', '😀'].map((name) => ({
    name,
    number: '',
  })),
);
const shown = (found: typeof groups) => found.map(({ letter, contacts }) => [letter, ...contacts.map((c) => c.name)]);

it('puts every contact under its letter, whatever the case and accents', () => {
  expect(shown(groups)).toEqual([
    ['A', 'Ana Reyes', 'andoy Lim', 'Ángel Reyes'],
    ['B', 'Bea Cruz'],
    ['N', 'Ñino Go'],
    ['S', ' Santos'],
    ['#', '7-Eleven', '😀'],
  ]);
});

it('finds names anywhere and in any case, and nothing when nobody matches', () => {
  expect(shown(searchContacts(groups, 'REY')).filter((group) => group.length > 1)).toEqual([
    ['A', 'Ana Reyes', 'Ángel Reyes'],
  ]);
  expect(searchContacts(groups, 'reyes santos')).toEqual([]);
});
