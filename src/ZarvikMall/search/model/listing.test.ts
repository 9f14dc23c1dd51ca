import { expect, test } from 'vitest';
import { listingOfRoute, listingOfText } from './listing';

const KITCHEN = { origin: 'category', categoryId: 101, searchValue: 'Kitchen &amp; Dining' };
const PETS = { origin: 'category', searchValue: 'Pet Care' };

test.each([
  ['a category', listingOfRoute(KITCHEN), { search: '', origin: 'category', category: 101 }],
  ['a category without an id', listingOfRoute(PETS), { search: 'Pet Care', origin: 'all', category: null }],
  [
    'the name of the open category',
    listingOfText('Kitchen & Dining', 'keyboard', KITCHEN),
    { search: '', origin: 'category', category: 101 },
  ],
  ['a typed text', listingOfText('mug', 'keyboard', KITCHEN), { search: 'mug', origin: 'all' }],
  [
    'a text from the history',
    listingOfText('mug', 'history', KITCHEN),
    { search: 'mug', origin: 'all', category: 101 },
  ],
  ['a suggestion', listingOfText('mug', 'suggestion', KITCHEN), { search: 'mug', origin: 'category', category: 101 }],
  [
    'a suggestion for a category without an id',
    listingOfText('mug', 'suggestion', PETS),
    { search: 'mug', origin: 'all', category: null },
  ],
])('the query for %s', (_, listing, query) => {
  expect(listing).toEqual({ kind: 'search', query });
});
