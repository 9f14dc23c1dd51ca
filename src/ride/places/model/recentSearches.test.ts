import { expect, test } from 'vitest';
import { setItem } from '@/platform/storage';
import { keepRecentSearch } from './recentSearches';

test('three searches are kept, each once, whatever the phone held before', async () => {
  await setItem('recentSearchList', '{broken');
  const lists: string[] = [];
  for (const formattedAddress of 'ABACDB') {
    const place = { formattedAddress, location: { latitude: 0, longitude: 0 }, addressBreakdown: null };
    const kept = await keepRecentSearch({ hash: '', place });
    lists.push(kept.map((each) => each.place.formattedAddress).join(''));
  }
  expect(lists).toEqual(['A', 'AB', 'AB', 'ABC', 'DAB', 'DAB']);
});
