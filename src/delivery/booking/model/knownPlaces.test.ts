import { expect, test } from 'vitest';
import type { SavedAddress } from '@/graphql/address/savedAddresses';
import { type DraftStop, knownPlace } from './draft';
import { corrected } from './knownPlaces';

const addressAt = (formattedAddress: string, latitude: number, landmark = '') =>
  ({ id: '1', landmark, place: { formattedAddress, location: { latitude, longitude: 121.02 } } }) as SavedAddress;

const FLAT = addressAt('12 Salcedo Street', 14.55, 'Blue gate');
const HOUSE = addressAt('3 Mabini Street', 14.61, 'Red gate');
const stopAt = (changes: Partial<DraftStop> = {}) => ({ ...knownPlace(FLAT), ...changes }) as DraftStop;

test.each([
  ['stands at the address moves with its landmark', stopAt(), HOUSE, ['3 Mabini Street', 14.61, 'Red gate']],
  ['has a landmark of its own leaves it behind', stopAt({ landmark: 'Unit 4' }), HOUSE, ['3 Mabini Street', 14.61, '']],
  [
    'has a landmark of its own keeps it at the same gate',
    stopAt({ landmark: 'Unit 4' }),
    addressAt('14 Salcedo Street', 14.5501),
    ['14 Salcedo Street', 14.5501, 'Unit 4'],
  ],
  ['was moved by hand stays', stopAt({ latitude: 14.5502 }), HOUSE, ['12 Salcedo Street', 14.5502, 'Blue gate']],
])('when a saved address is corrected, a stop that %s', (_, stop, now, expected) => {
  const { formattedAddress, latitude, landmark } = corrected(stop, [null, FLAT], [null, now]);
  expect([formattedAddress, latitude, landmark]).toEqual(expected);
});
