import { stateOf, type World } from './index.ts';
import { fullName, type Person, personByMobile } from './people.ts';
import { issuePlace, type Place, placeAt } from './places.ts';

export interface SavedAddress {
  id: string;
  isHome: boolean;
  isOffice: boolean;
  /** Empty for a home or an office. */
  label: string;
  isDefault: boolean;
  landmark: string;
  placeHash: string;
  place: Place;
  contactDetails: { fullname: string; mobile_no: string };
}

type Kind = 'home' | 'office' | (string & {});
type Seed = [mobile: string, kind: Kind, address: string, latitude: number, longitude: number, landmark?: string];

const SEEDS: Seed[] = [
  [
    '9171234567',
    'home',
    'Unit 1204, Legazpi Residences, Salcedo Street',
    14.5541,
    121.0172,
    'Beside the Sunday market',
  ],
  [
    '9171234567',
    'office',
    '18F Ayala Tower One, 6767 Ayala Avenue',
    14.5572,
    121.0219,
    'Reception is on the ground floor',
  ],
  ['9171234567', 'Mama', '24 Scout Tobias Street', 14.6338, 121.0339, 'Green gate, two houses from the bakery'],
  ['9171234567', 'Gym', '3F Bonifacio High Street, 5th Avenue', 14.5508, 121.0506],
  ['9170000003', 'home', '7 Maginhawa Street', 14.6417, 121.0605],
  ['9170000004', 'home', '112 Pedro Gil Street', 14.5768, 120.9871],
  ['9170000005', 'home', '45 Kapitolyo Street', 14.5716, 121.0601],
  ['9170000006', 'home', 'Tower 2, Eastwood Parkview, Eastwood Avenue', 14.6099, 121.0795],
  ['9170000007', 'home', '310 Dr. Jose Fernandez Street', 14.5801, 121.0312],
  ['9170000011', 'home', '88 Katipunan Avenue', 14.6385, 121.0745],
  ['9170000012', 'home', '5 Alabang-Zapote Road', 14.4247, 121.0281],
  ['9170000013', 'home', '19 Roxas Boulevard', 14.5562, 120.9846],
  ['9170000014', 'home', '203 J.P. Rizal Avenue', 14.5669, 121.0301],
  ['9170000015', 'home', '61 Shaw Boulevard', 14.5838, 121.0481],
  ['9170000016', 'home', '14 Ortigas Avenue', 14.6003, 121.0466],
];

function createAddressBooks(world: World): Map<string, SavedAddress[]> {
  const books = new Map<string, SavedAddress[]>();
  for (const [index, [digits, kind, address, latitude, longitude, landmark = '']] of SEEDS.entries()) {
    const person = personByMobile(world, `+63${digits}`)!;
    const isHome = kind === 'home';
    const isOffice = kind === 'office';
    const place = withAddress(placeAt({ latitude, longitude })!, address);
    const book = books.get(person.id) ?? [];
    books.set(person.id, book);
    book.push({
      id: String(index + 1),
      isHome,
      isOffice,
      label: isHome || isOffice ? '' : kind,
      isDefault: book.length === 0,
      landmark,
      placeHash: issuePlace(world, place).hash,
      place,
      contactDetails: isHome ? { fullname: fullName(person), mobile_no: digits } : { fullname: '', mobile_no: '' },
    });
  }
  return books;
}

/** The person's address book itself: what is changed here stays changed. */
export function addressesOf(world: World, person: Person): SavedAddress[] {
  const books = stateOf(world, createAddressBooks);
  if (!books.has(person.id)) books.set(person.id, []);
  return books.get(person.id)!;
}

/** The place under a house and street text of somebody's own; the city follows unless they wrote it. */
export function withAddress(place: Place, address: string): Place {
  const { city, province } = place.addressBreakdown;
  const text = address.trim();
  const formattedAddress = text.includes(`${city}, ${province}`) ? text : `${text}, ${city}, ${province}`;
  return text ? { ...place, formattedAddress } : place;
}
