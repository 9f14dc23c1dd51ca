import { MAPS_API_KEY } from '@/buildInfo';
import { MAPS_WEB_SERVICE } from '@/environment';
import type { Coordinates } from '@/platform/map';
import { decodePolyline } from '@/utils/polyline';
import { http } from './http';

interface Geocoded {
  results: {
    formatted_address: string;
    geometry: { location: { lat: number; lng: number } };
    address_components: { long_name: string; types: string[] }[];
  }[];
}

async function geocode(question: Record<string, string>) {
  const query = { ...question, key: MAPS_API_KEY };
  const [first] = (await http<Geocoded>(`${MAPS_WEB_SERVICE}/maps/api/geocode/json`, { query })).results;
  if (!first) throw new Error('No such address');
  return first;
}

/** What the maps' vendor knows to stand at a point; nothing when it can't say. */
export async function getFormattedAddress(latitude: number, longitude: number) {
  try {
    const first = await geocode({ latlng: `${latitude},${longitude}` });
    const parts = new Map(first.address_components.map(({ types: [type], long_name }) => [type, long_name]));
    const addressBreakdown = {
      city: parts.get('locality'),
      province: parts.get('administrative_area_level_2'),
      country: parts.get('country'),
    };
    return { formattedAddress: first.formatted_address, addressBreakdown };
  } catch (fault) {
    console.log('[Location] Address:', fault);
  }
}

/** The street address in the Philippines that a text names; nothing when there is none. */
export async function findAddress(address: string) {
  try {
    const first = await geocode({ address, components: 'country:PH', result_type: 'street_address' });
    const { lat: latitude, lng: longitude } = first.geometry.location;
    return { formattedAddress: first.formatted_address, coordinates: { latitude, longitude } };
  } catch (fault) {
    console.log('[Location] Address:', fault);
  }
}

interface Directions {
  routes: { overview_polyline: { points: string }; legs: { duration_in_traffic?: { value: number } }[] }[];
}

/** The road from one point to another for somebody who leaves now, and how many seconds it takes. */
export async function getRoute(from: Coordinates, to: Coordinates) {
  const text = ({ latitude, longitude }: Coordinates) => `${latitude},${longitude}`;
  try {
    const query = { origin: text(from), destination: text(to), departure_time: 'now', key: MAPS_API_KEY };
    const [route] = (await http<Directions>(`${MAPS_WEB_SERVICE}/maps/api/directions/json`, { query })).routes;
    if (!route) throw new Error('No road between these points');
    return {
      points: decodePolyline(route.overview_polyline.points),
      seconds: route.legs[0]?.duration_in_traffic?.value,
    };
  } catch (fault) {
    console.log('[Location] Route:', fault);
  }
}

export interface PlaceCandidate {
  name: string;
  formatted_address: string;
  geometry: { location: { lat: number; lng: number } };
}

/** The places that a text may mean; nothing when the vendor can't say. */
export async function findPlaceFromText(input: string): Promise<PlaceCandidate[] | undefined> {
  const query = { input, inputtype: 'textquery', fields: 'formatted_address,name,geometry', key: MAPS_API_KEY };
  const url = `${MAPS_WEB_SERVICE}/maps/api/place/findplacefromtext/json`;
  const answer = await http<{ status: string; candidates: PlaceCandidate[] }>(url, { query }).catch(() => undefined);
  if (answer?.status === 'ZERO_RESULTS') return [];
  return answer?.status === 'OK' ? answer.candidates : undefined;
}
