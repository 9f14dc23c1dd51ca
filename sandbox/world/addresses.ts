import { stateOf, type World } from './index.ts';
import { fullName, type Person } from './people.ts';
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

const createAddressBooks = () => new Map<string, SavedAddress[]>();

/** The person's saved addresses. Changes to this list are saved, as it isn't a copy. */
export function addressesOf(world: World, person: Person): SavedAddress[] {
  const books = stateOf(world, createAddressBooks);
  if (!books.has(person.id)) books.set(person.id, seededAddresses(person));
  return books.get(person.id)!;
}

/** The addresses that a test user has from the start. */
function seededAddresses(person: Person): SavedAddress[] {
  return person.places.map(([kind, address, latitude, longitude, landmark = ''], index) => {
    const isHome = kind === 'home';
    const isOffice = kind === 'office';
    const place = withAddress(placeAt({ latitude, longitude })!, address);
    return {
      id: `${person.id}${index + 1}`,
      isHome,
      isOffice,
      label: isHome || isOffice ? '' : kind,
      isDefault: index === 0,
      landmark,
      placeHash: issuePlace(place).hash,
      place,
      contactDetails: isHome
        ? { fullname: fullName(person), mobile_no: person.mobile.slice(3) }
        : { fullname: '', mobile_no: '' },
    };
  });
}

/** Returns the place with the address that the user typed. Adds the city and the province if they are missing. */
export function withAddress(place: Place, address: string): Place {
  const text = address.trim();
  if (!text) return place;
  const { city, province } = place.addressBreakdown;
  const formattedAddress = text.includes(`${city}, ${province}`) ? text : `${text}, ${city}, ${province}`;
  return { ...place, formattedAddress };
}
